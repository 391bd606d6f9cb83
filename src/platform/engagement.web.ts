/*
 * Turns engagement calls into reports to `outsideServices`, all under one service name and told
 * apart by `call`. Events come back the other way, over the channel "engagement", where `on` picks
 * them by name.
 */
import type { Engagement, EngagementEvent } from './engagement.types'
import { deviceId, outsideServices } from './outsideServices.web'

/**
 * `values` is spread last, so a key `call` in it would replace the call's name.
 */
const report = (call: string, values: object) => outsideServices.report('cleverTap', { call, ...values })

export const engagement: Engagement = {
  event: (name, properties) => report('event', { name, properties }),
  charged: (details, items) => report('charged', { details, items }),
  profileLogin: properties => report('profileLogin', { properties }),
  profileSet: properties => report('profileSet', { properties }),
  setPushToken: token => report('setPushToken', { token }),
  registerForPush: () => report('registerForPush', {}),
  createChannel: channel => report('createChannel', { channel }),
  reportNetworkInfo: isOn => report('reportNetworkInfo', { isOn }),
  setDebugLevel: level => report('setDebugLevel', { level }),
  // Gives undefined, not a rejection, while the services are out of reach.
  getId: async () => (outsideServices.isReachable ? deviceId() : undefined),
  inboxClicked: messageId => report('inboxClicked', { messageId }),
  showNotification: payload => report('showNotification', { payload }),
  on: (name, listener) =>
    outsideServices.on('engagement', data => {
      // Each listener receives the whole channel and drops events with another name.
      const event = data as EngagementEvent
      if (event.name === name) listener(event.data)
    }),
}
