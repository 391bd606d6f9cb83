/*
 * Checks how a wanted name is made fit for the disk and then numbered until one is free.
 */
import { claimName, safeFileName } from './fileNames'

// In the last case the ending takes 4 of the 240 bytes that are allowed. The other 236 hold 78
// signs of three bytes, 238 bytes in all.
test.each([
  ['Blood Test.pdf', 'Blood Test.pdf'],
  ['../../mmkv/store', '___.._mmkv_store'],
  ['..\\..\\system', '___.._system'],
  ['.hidden.pdf', '_hidden.pdf'],
  ['a\u0000b\nc\u007f.pdf', 'a_b_c_.pdf'],
  ['रिपोर्ट.pdf', 'रिपोर्ट.pdf'],
  ['', 'File'],
  // A phone takes no more than 255 bytes, and a sign of Hindi has three.
  [`${'र'.repeat(99)}.pdf`, `${'र'.repeat(78)}.pdf`],
])('%j is saved as %j', (name, expected) => expect(safeFileName(name)).toBe(expected))

test.each([
  ['Report.pdf', ['Report.pdf', 'Report (2).pdf'], 'Report (3).pdf'],
  ['Report', ['Report'], 'Report (2)'],
  ['Dr. Rao 05.03.pdf', ['Dr. Rao 05.03.pdf'], 'Dr. Rao 05.03 (2).pdf'],
  ['Report.pdf', [], 'Report.pdf'],
])('%s beside %j becomes %s', async (name, taken, expected) => {
  expect(await claimName(name, candidate => !taken.includes(candidate))).toBe(expected)
})
