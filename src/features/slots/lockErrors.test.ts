/*
 * Feeds failure texts to lockErrorOf and compares the titles. The last two rows expect no message
 * at all, which `?.title` also turns into undefined.
 */
import { noAnswerText, refusalText } from '@/core/http/apiError'
import { lockErrorOf } from '@/features/slots/lockErrors'

test.each([
  [refusalText(404, {}), 'Slot unavailable'],
  [refusalText(408, {}), 'Slot unavailable'],
  [refusalText(429, {}), 'Too many requests'],
  [refusalText(400, {}), 'Something went wrong'],
  ['no JSON', 'Something went wrong'],
  [noAnswerText('ERR_NETWORK'), undefined],
  [noAnswerText('ERR_CANCELED'), undefined],
])('a lock that fails with %s says %s', (message, title) =>
  expect(lockErrorOf({ message })?.title).toBe(title),
)
