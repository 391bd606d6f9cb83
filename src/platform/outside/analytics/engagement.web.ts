/*
 * Sends engagement calls from the browser to the outside host as 'cleverTap' reports, and shows
 * notifications itself with the browser's own API. Events come back from the host on one channel,
 * each with a name and its data, and `on` sorts them by name.
 */
import { deviceId, outsideServices } from '@/platform/outside/outsideServices.web'
import type { Engagement, EngagementEvent } from './engagement.types'

/**
 * `values` are spread last, so a member named `call` among them would replace the method's name.
 */
const report = (call: string, values: object) => outsideServices.report('cleverTap', { call, ...values })

type Shown = { nt?: string; nm?: string; title?: string; body?: string }

/** Shows the browser's own notification, if the customer allows it. The service calls its texts "nt" and "nm". */
function show(payload: Shown) {
  // The report leaves before the checks, so it also tells of notifications that the browser can't
  // or may not show.
  report('showNotification', { payload })
  if (!('Notification' in window) || Notification.permission !== 'granted') return
  try {
    // A default only fills in for undefined. With { nt: 'Sale', title: 'Hello' } the title is
    // 'Hello', with { nt: 'Sale' } it is 'Sale', and with neither it is the document's title.
    const { nt, nm, title = nt, body = nm } = payload
    const notification = new Notification(title ?? document.title, { body })
    notification.addEventListener('click', () => {
      window.focus()
      notification.close()
      report('notificationClicked', { payload })
    })
  } catch {
    // On phones only background scripts may show notifications, and this page has none.
  }
}

export const engagement: Engagement = {
  event: (name, properties) => report('event', { name, properties }),
  charged: (details, items) => report('charged', { details, items }),
  profileLogin: properties => report('profileLogin', { properties }),
  profileSet: properties => report('profileSet', { properties }),
  pushFcmRegistrationId: token => report('setPushToken', { token }),
  registerForPush: () => report('registerForPush', {}),
  createNotificationChannel: channel => report('createChannel', { channel }),
  reportNetworkInfo: isOn => report('reportNetworkInfo', { isOn }),
  setDebugLevel: level => report('setDebugLevel', { level }),
  // The same id that attribution gives, since both ask `deviceId()`.
  getId: async () => (outsideServices.isReachable ? deviceId() : undefined),
  pushInboxNotificationClicked: messageId => report('inboxClicked', { messageId }),
  showNotification: show,
  on: (name, listener) =>
    outsideServices.on('engagement', data => {
      const event = data as EngagementEvent
      // Events of all names share the channel, so a listener for 'a' must skip { name: 'b' }.
      if (event.name === name) listener(event.data)
    }),
}
