import type { PermissionResponse } from 'expo'
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker'
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location'
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications'
import { Linking } from 'react-native'
import type { Permission, PermissionAnswer, Permissions } from './permissions.types'

type Response = PermissionResponse & { accessPrivileges?: 'all' | 'limited' | 'none' }
type Asked = { check(): Promise<Response>; request(): Promise<Response> }

const asked: Record<Permission, Asked | undefined> = {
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
  // Nothing in the app reads the address book yet.
  contacts: undefined,
}

function readAnswer({ granted, canAskAgain, accessPrivileges }: Response): PermissionAnswer {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

async function ask(permission: Permission, how: keyof Asked): Promise<PermissionAnswer> {
  const response = await asked[permission]?.[how]()
  return response ? readAnswer(response) : 'unavailable'
}

export const permissions: Permissions = {
  check: permission => ask(permission, 'check'),
  request: permission => ask(permission, 'request'),
  async openSettings() {
    await Linking.openSettings()
    return 'opened'
  },
}
