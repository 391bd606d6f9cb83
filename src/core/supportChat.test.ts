/*
 * Checks both ways into a support chat by the address that reaches `links.open`, so neither a
 * browser nor a chat app is needed. Each test decides what `canOpen` and `open` answer, starts the
 * redirect, lets its promises settle, and then reads the address or the failure text.
 */
import { toastAlertMessage } from '@/core/messages/snackbar'
import { redirectToWhatsapp, redirectToWhatsappDirectly } from '@/core/supportChat'
import { links } from '@/platform/device/other-apps/links'

jest.mock('@/core/messages/snackbar', () => ({ toastAlertMessage: jest.fn() }))

const open = jest.spyOn(links, 'open')
const canOpen = jest.spyOn(links, 'canOpen')
/**
 * Unless it is encoded, the "&" would end the `text` parameter and cut the message short.
 */
const MESSAGE = 'Hi, this is Asha & family'

/**
 * The redirects return nothing to wait for. A timer fires only after the promise steps already
 * queued have run.
 */
const settle = () => new Promise(resolve => setTimeout(resolve))
const opened = () => new URL(open.mock.lastCall![0])

beforeEach(() => {
  // This forgets the recorded calls but not what a mock answers, so `open` has to be told again to
  // succeed after a test that made it fail.
  jest.clearAllMocks()
  open.mockResolvedValue()
})

test.each([
  ['the web address', redirectToWhatsapp, true, 'http:'],
  ['the chat app', redirectToWhatsappDirectly, true, 'whatsapp:'],
  ['the web address without a chat app', redirectToWhatsappDirectly, false, 'http:'],
])('the message arrives through %s', async (_name, redirect, hasApp, protocol) => {
  canOpen.mockResolvedValue(hasApp)
  redirect(MESSAGE)
  await settle()
  expect(opened().protocol).toBe(protocol)
  expect(opened().searchParams.get('text')).toBe(MESSAGE)
})

test.each([
  [redirectToWhatsapp, "Couldn't open whatsapp"],
  [redirectToWhatsappDirectly, "Couldn't open WhatsApp."],
])('a chat that can’t be opened is told', async (redirect, text) => {
  canOpen.mockResolvedValue(false)
  open.mockRejectedValue(new Error('no browser'))
  redirect(MESSAGE)
  await settle()
  expect(toastAlertMessage).toHaveBeenCalledWith(text)
})
