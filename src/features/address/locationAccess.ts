import { toastAlertMessage } from '@/core/messages/snackbar'
import { permissions } from '@/platform/device/permissions'
import type { PermissionAnswer } from '@/platform/device/permissions.types'

export const requestLocationPermission = (): Promise<PermissionAnswer> =>
  permissions.request('location').catch(() => 'unavailable')

/** Opens the phone's settings for the location, or tells the customer where they are. */
export async function openLocationSettings(): Promise<void> {
  const outcome = await permissions.openSettings().catch(() => 'failed')
  if (outcome === 'opened') return
  const place = outcome === 'unavailable' ? 'your browser’s site settings' : 'your phone’s settings'
  toastAlertMessage(`Allow location in ${place}`, 'long')
}
