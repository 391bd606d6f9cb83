import { File } from 'expo-file-system'
import { press, see } from './phone/steps'

/** Gives this many files the content of a photo, since the played phone's own files are empty. */
function holdJpegs(count: number) {
  const read = jest.spyOn(File.prototype, 'bytes')
  for (let left = count; left > 0; left--)
    read.mockResolvedValueOnce(new Uint8Array([0xff, 0xd8, 0xff, 0xe0]))
}

export async function throughReportUpload() {
  holdJpegs(2)
  await press('Proceed')
  await see(/^We're processing your report/)
}

export async function throughPrescriptionUpload() {
  await press(/^Date of Prescription/)
  await press(/^Consulting Doctor/)
  await press(/^Dr Sunita Kamath/, 'radio')
  await press(/^Tag Health Conditions/)
  await press('Diabetes', 'checkbox')
  await press('Save')
  holdJpegs(2)
  await press('Upload')
  await see('Quick Actions')
}
