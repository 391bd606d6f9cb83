/*
 * Puts the differing answers of the Expo libraries into one small set of words. `permissions`
 * finds the calls for a permission in `asked`, and `readAnswer` translates what they give. A
 * request runs within `underDialog`; a check doesn't.
 */
import type { PermissionResponse } from 'expo'
import * as Contacts from 'expo-contacts'
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker'
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location'
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications'
import { Linking } from 'react-native'
import { underDialog } from './appState'
import type { Permission, PermissionAnswer, Permissions } from './permissions.types'

type Response = PermissionResponse & { accessPrivileges?: 'all' | 'limited' | 'none' }
type Asked = { check(): Promise<Response>; request(): Promise<Response> }

/**
 * The record's type demands an entry for each `Permission`, so a new one doesn't compile until its
 * two calls are here.
 */
const asked: Record<Permission, Asked> = {
  location: { check: getForegroundPermissionsAsync, request: requestForegroundPermissionsAsync },
  notifications: {
    check: getPermissionsAsync,
    request: () => requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } }),
  },
  camera: { check: getCameraPermissionsAsync, request: requestCameraPermissionsAsync },
  storage: {
    check: () => getMediaLibraryPermissionsAsync(),
    request: () => requestMediaLibraryPermissionsAsync(),
  },
  contacts: {
    check: () => Contacts.getPermissionsAsync(),
    request: () => Contacts.requestPermissionsAsync(),
  },
}

/**
 * Without `accessPrivileges`, a granted permission counts as full access. One that was never asked
 * for isn't granted but can be asked for, so it comes out as "denied".
 */
function readAnswer({ granted, canAskAgain, accessPrivileges }: Response): PermissionAnswer {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

const ask = async (permission: Permission, how: keyof Asked) => readAnswer(await asked[permission][how]())

/**
 * How the phone is asked. `core/location/askForPermissions.ts` decides when it is asked for the location and for
 * notifications. The screens ask for everything else.
 */
export const permissions: Permissions = {
  check: permission => ask(permission, 'check'),
  request: permission => underDialog(() => ask(permission, 'request')),
  async openSettings() {
    await Linking.openSettings()
    // Tells only that the settings opened. The customer may have changed nothing there, so a new
    // `check` has to find out.
    return 'opened'
  },
}
