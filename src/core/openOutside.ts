import { links } from '@/platform/device/other-apps/links'

/** Hands an address to the system, should it know what to do with it, and tells whether it was opened. */
export async function openOutside(address?: string): Promise<boolean> {
  try {
    if (!address || !(await links.canOpen(address))) return false
    await links.open(address)
    return true
  } catch {
    return false
  }
}
