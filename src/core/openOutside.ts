import { links } from '@/platform/device/other-apps/links'

/** Hands an address to the system if another app can open it, and returns whether it was opened. */
export async function openOutside(address?: string): Promise<boolean> {
  try {
    if (!address || !(await links.canOpen(address))) return false
    await links.open(address)
    return true
  } catch {
    return false
  }
}
