/*
 * Checks which push messages become notifications on each platform, and with what content. The
 * table sends each message through the handlers that `notificationEventChanel` registers for
 * foreground and background, while the last test calls `onRemoteMessage` directly. The push and
 * engagement modules are spied on, so the checks compare what would be handed to
 * `showNotification`.
 */
import { notificationEventChanel, onRemoteMessage } from '@/analytics/push/showMessages'
import { system } from '@/platform/device/system'
import { engagement } from '@/platform/outside/analytics/engagement'
import { push } from '@/platform/outside/push'
import type { PushMessage } from '@/platform/outside/push.types'

const CONTENT = { nt: 'Reports ready', wzrk_dl: 'https://a.in/r' }
const ALERT = { title: 'Reports ready', body: '', ios: { badge: 2 } }

const shown = jest.fn()
beforeEach(() => {
  shown.mockClear()
  jest.spyOn(engagement, 'showNotification').mockImplementation(shown)
})
afterEach(() => jest.restoreAllMocks())

// On Android the data passes through unchanged. On an iPhone the account id is taken out, the
// empty `body` is dropped, and `wzrk_dl` is repeated as `link`.
test.each<[string, typeof system.os, PushMessage, object | undefined]>([
  [
    "the engagement service's",
    'android',
    { data: { ...CONTENT, wzrk_pn: 'true' } },
    { ...CONTENT, wzrk_pn: 'true' },
  ],
  ['one not to be seen', 'android', { data: { ...CONTENT, wzrk_pn: 'true', wzrk_d: '1' } }, undefined],
  ["somebody else's", 'android', { data: CONTENT }, undefined],
  [
    "the engagement service's",
    'ios',
    { ...ALERT, data: { ...CONTENT, wzrk_acct_id: 'A1' } },
    { ...CONTENT, title: 'Reports ready', ios: { badge: 2 }, link: 'https://a.in/r' },
  ],
  ["somebody else's", 'ios', { ...ALERT, data: CONTENT }, undefined],
  ['an empty one', 'ios', {}, undefined],
])('while the app runs, %s on %s is shown as it should be', async (_case, os, message, expected) => {
  jest.replaceProperty(system, 'os', os)
  const [inForeground, inBackground] = [
    jest.spyOn(push, 'onMessage'),
    jest.spyOn(push, 'setBackgroundHandler'),
  ]
  notificationEventChanel()
  // The first argument of the first call is the handler that was registered, so calling it plays
  // the part of an arriving message.
  inForeground.mock.calls[0]?.[0](message)
  await inBackground.mock.calls[0]?.[0](message)
  // One call is expected from each of the two paths, so a shown message counts twice and any other
  // not at all.
  expect(shown.mock.calls).toEqual(expected ? [[expected], [expected]] : [])
})

test('before the app has a screen, every message is shown', () => {
  jest.replaceProperty(system, 'os', 'android')
  // `onRemoteMessage` doesn't ask who sent the message. `CONTENT` lacks `wzrk_pn`, so the handlers
  // in the table above leave it out, yet here it is shown.
  onRemoteMessage({ data: CONTENT })
  expect(shown).toHaveBeenCalledWith(CONTENT)
})
