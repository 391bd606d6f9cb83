/*
 * Passes customer events, profiles, push tokens and notification channels to the native CleverTap
 * library, and does nothing in a build that lacks it. Calls go through `withCleverTap`, which
 * loads the library at the first use and swallows what it throws at once. Events of the library
 * arrive through one registration for each name, which hands the data to the set of listeners kept
 * here.
 */
import type * as CleverTap from 'clevertap-react-native'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import type { Engagement } from './engagement.types'

const withCleverTap = optionalLibrary(
  'CleverTapReact',
  () => require('clevertap-react-native') as typeof CleverTap,
)

type Listener = (data: unknown) => void
/**
 * A set stays here when its last listener has gone, because the library's registration for that
 * name stays too and goes on telling this same set.
 */
const listeners = new Map<string, Set<Listener>>()

/**
 * The service can only remove all listeners of an event at once. So it gets a single listener, which tells the others.
 */
function listenOnce(name: string): Set<Listener> {
  const known = listeners.get(name)
  if (known) return known
  const added = new Set<Listener>()
  listeners.set(name, added)
  // The callback holds on to this very set, so listeners added or removed later count without a
  // new registration.
  withCleverTap(service => service.addListener(name, (data: unknown) => added.forEach(tell => tell(data))))
  return added
}

export const engagement: Engagement = {
  event: (name, properties) => withCleverTap(service => service.recordEvent(name, properties)),
  charged: (details, items) => withCleverTap(service => service.recordChargedEvent(details, items)),
  profileLogin: profile => withCleverTap(service => service.onUserLogin(profile)),
  profileSet: profile => withCleverTap(service => service.profileSet(profile)),
  pushFcmRegistrationId: token => withCleverTap(service => service.setFCMPushToken(token)),
  registerForPush: () => withCleverTap(service => service.registerForPush()),
  createNotificationChannel: ({ id, name, description, importance, showBadge }) =>
    withCleverTap(service => service.createNotificationChannel(id, name, description, importance, showBadge)),
  reportNetworkInfo: isOn => withCleverTap(service => service.enableDeviceNetworkInfoReporting(isOn)),
  setDebugLevel: level => withCleverTap(service => service.setDebugLevel(level)),
  // The library answers through a callback, so a promise wraps it. An error gives undefined, and
  // so does a missing library, because `withCleverTap` then returns undefined instead of the
  // promise.
  getId: async () =>
    withCleverTap(
      service =>
        new Promise<string | undefined>(resolve =>
          service.getCleverTapID((error: unknown, id: string) => resolve(error ? undefined : id)),
        ),
    ),
  pushInboxNotificationClicked: messageId =>
    withCleverTap(service => service.pushInboxNotificationClickedEventForId(messageId)),
  showNotification: payload => withCleverTap(service => service.createNotification(payload)),
  on(name, listener) {
    const all = listenOnce(name)
    all.add(listener)
    // A function added twice for one name is held once, so either of its stop functions ends it.
    return () => void all.delete(listener)
  },
}
