import { withBoldTexts } from '@/ui/text/withBoldTexts'

test.each([
  ['Get {0} off above {1}', ['15%', '₹500'], 'Get *15%* off above *₹500*'],
  ['{1} before {0}', ['A', 'B'], '*A* before *B*'],
  ['{0}{12}!', ['A', 'B'], '*A**B*!'],
  ['No place: ', ['A', 'B'], 'No place: *A**B*'],
  ['Get {0} off above {1}.', ['15%'], 'Get *15%* off above .'],
  ['{a} and {} stay', undefined, '{a} and {} stay'],
  [undefined, ['A', 'B'], '*A**B*'],
])('%s with %j', (sentence, boldTexts, expected) => {
  const pieces = withBoldTexts(sentence, boldTexts)
  expect(pieces.map(({ text, isBold }) => (isBold ? `*${text}*` : text)).join('')).toBe(expected)
})
