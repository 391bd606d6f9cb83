import { noAnswerText, refusalText } from '@/core/http/apiError'
import { failureText, isSlotTaken, SOMETHING_WENT_WRONG } from '@/features/order-tracking/trackerFailureText'

test.each([
  ['a detail', refusalText(400, { detail: 'It is too late.', message: 'Bad' }), 'It is too late.'],
  ['a message', refusalText(400, { message: 'Call us.' }), 'Call us.'],
  ['an error', refusalText(500, { detail: ['list'], error: 'Closed.' }), 'Closed.'],
  ['no text', refusalText(400, { detail: { code: 7 } }), SOMETHING_WENT_WRONG],
  ['no record', refusalText(502, '<html>'), SOMETHING_WENT_WRONG],
  ['no answer', noAnswerText('ERR_NETWORK'), SOMETHING_WENT_WRONG],
])('a refusal with %s', (_name, failure, text) => expect(failureText(failure)).toBe(text))

test('a taken slot is known wherever the service says so', () => {
  expect(isSlotTaken(refusalText(400, { errors: [{ slot: 'Slot unavailable' }] }))).toBe(true)
  expect(isSlotTaken(refusalText(400, { detail: 'Too late' }))).toBe(false)
})
