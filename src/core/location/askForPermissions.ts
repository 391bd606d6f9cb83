import type { Dispatch } from '@reduxjs/toolkit'
import {
  updateDevicePermissionIosStatus,
  updateLocationPermissionStatus,
} from '@/core/location/locationSlice'
import { permissions } from '@/platform/device/permissions'
import type { PermissionAnswer } from '@/platform/device/permissions.types'
import { system } from '@/platform/device/system'

export const isRefused = (answer: PermissionAnswer) => answer !== 'granted' && answer !== 'limited'

/**
 * The words of the phone's question stand in `app.config.ts`. The address screens ask by way of `locationAccess.ts`.
 */
export async function askForLocation(dispatch: Dispatch): Promise<void> {
  const known = await permissions.check('location')
  const answer = isRefused(known) ? await permissions.request('location') : known
  if (isRefused(answer)) dispatch(updateDevicePermissionIosStatus(answer))
  dispatch(updateLocationPermissionStatus(!isRefused(answer)))
}

/** Asks on Android alone. On an iPhone the question comes when `CleverTapManager` sets up push messages. */
export async function askForNotifications(): Promise<void> {
  if (system.os !== 'android') return
  try {
    if ((await permissions.check('notifications')) === 'denied') await permissions.request('notifications')
  } catch {
    // The app works without them.
  }
}
