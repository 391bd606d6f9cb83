import { links } from '@/platform/device/other-apps/links'

/** Outside the app. Nothing happens without an address, or where the system can't open it. */
export const openLink = (url: string | undefined) => {
  if (url) links.open(url).catch(() => undefined)
}
