import { toastAlertMessage } from '@/core/messages/snackbar'
import { settings } from '@/core/settings'
import { links } from '@/platform/device/other-apps/links'

/** Of the company's support: country code and ten digits, without "+". */
const velzinWANumber = settings.SUPPORT_CHAT_NUMBER

const chatPage = (message: string): string =>
  `${settings.CHAT_HOST}/${velzinWANumber}?text=${encodeURIComponent(message)}`

const chatApp = (message: string): string =>
  `whatsapp://send?phone=${velzinWANumber}&text=${encodeURIComponent(message)}`

/** Opens a chat with support through the chat service's web address. */
export function redirectToWhatsapp(message: string): void {
  openChat(async () => chatPage(message), "Couldn't open whatsapp")
}

/** Opens a chat with support in the chat app, if the phone has it. */
export function redirectToWhatsappDirectly(message: string): void {
  const findAddress = async () =>
    (await links.canOpen(chatApp(message))) ? chatApp(message) : chatPage(message)
  openChat(findAddress, "Couldn't open WhatsApp.")
}

function openChat(findAddress: () => Promise<string>, failure: string): void {
  findAddress()
    .then(links.open)
    .catch(() => toastAlertMessage(failure))
}
