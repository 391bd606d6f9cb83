import { outsideServices } from '@/platform/outside/outsideServices.web'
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

const camera: Asked = {
  check: () =>
    navigator.permissions.query({ name: 'camera' }).then(
      ({ state }) => ANSWERS[state],
      // Not every browser tells.
      () => 'denied',
    ),
  async request() {
    try {
      // A browser asks when a stream is first wanted.
      const stream = await navigator.mediaDevices.getUserMedia({ video: true })
      stream.getTracks().forEach(track => track.stop())
      return 'granted'
    } catch (error) {
      return (error as Error).name === 'NotAllowedError' ? 'blocked' : 'unavailable'
    }
  },
}

/** The address book is the local company's, and so is the customer who is asked for it. */
const contacts: Asked = {
  check: async () => ((await mayReadContacts()) ? 'granted' : 'denied'),
  request: async () => ((await mayReadContacts()) ? 'granted' : 'blocked'),
}

const mayReadContacts = async () =>
  ((await outsideServices.get('/address-book/permission/')) as { mayBeRead: boolean }).mayBeRead

const asked: Record<Permission, Asked> = {
  location,
  notifications,
  contacts,
  camera,
  // Whoever chooses a file for a page agrees by doing so.
  storage: always('granted'),
}

export const permissions: Permissions = {
  check: permission => asked[permission].check(),
  request: permission => asked[permission].request(),
  // No page may open the browser's settings.
  openSettings: async () => 'unavailable',
}
