import { outsideServices } from '@/platform/outside/outsideServices.web'
import { geolocation } from './geolocation.web'
import type { Permission, PermissionAnswer, Permissions } from './permissions.types'

// After "denied" the app may ask again, after "blocked" it may not.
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
    // A browser asks the customer when the page first wants a position. The position itself doesn't matter here.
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
      // Not every browser answers this question.
      () => 'denied',
    ),
  async request() {
    try {
      // A browser asks the customer when the page first wants the camera.
      const stream = await navigator.mediaDevices.getUserMedia({ video: true })
      stream.getTracks().forEach(track => track.stop())
      return 'granted'
    } catch (error) {
      return (error as Error).name === 'NotAllowedError' ? 'blocked' : 'unavailable'
    }
  },
}

/** The local company plays the address book, and also the customer's answer. */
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
  // Customers who choose a file for a page agree by doing so.
  storage: always('granted'),
}

export const permissions: Permissions = {
  check: permission => asked[permission].check(),
  request: permission => asked[permission].request(),
  // No page may open the browser's settings.
  openSettings: async () => 'unavailable',
}
