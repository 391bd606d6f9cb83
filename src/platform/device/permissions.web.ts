import { geolocation } from './geolocation.web'
import type { Permission, PermissionAnswer, Permissions } from './permissions.types'

// "denied" may still be asked for, "blocked" may not.
const ANSWERS = { granted: 'granted', prompt: 'denied', default: 'denied', denied: 'blocked' } as const

type Asked = { check(): Promise<PermissionAnswer>; request(): Promise<PermissionAnswer> }

const always = (answer: PermissionAnswer): Asked => ({
  check: async () => answer,
  request: async () => answer,
})

const checkLocation = async () => ANSWERS[(await navigator.permissions.query({ name: 'geolocation' })).state]

const location: Asked = {
  check: checkLocation,
  async request() {
    // A browser asks when a position is first wanted; whether one is found doesn't matter here.
    await geolocation
      .getPosition({ highAccuracy: false, timeoutMs: 10_000, maximumAgeMs: Infinity })
      .catch(() => undefined)
    return checkLocation()
  },
}

const notifications: Asked =
  'Notification' in window
    ? {
        check: async () => ANSWERS[Notification.permission],
        request: async () => ANSWERS[await Notification.requestPermission()],
      }
    : always('unavailable')

const asked: Record<Permission, Asked> = {
  location,
  notifications,
  contacts: always('unavailable'),
  // Whoever chooses a file or takes a picture for a page agrees by doing so.
  camera: always('granted'),
  storage: always('granted'),
}

export const permissions: Permissions = {
  check: permission => asked[permission].check(),
  request: permission => asked[permission].request(),
  // No page may open the browser's settings.
  openSettings: async () => undefined,
}
