/*
 * Stands in for the attribution service in the browser: settings, start and events leave as
 * 'appsFlyer' reports whose `call` names the method. Installs and deep links come the other way,
 * as events pushed by the same host.
 */
import { deviceId, outsideServices } from '@/platform/outside/outsideServices.web'
import type { Attribution } from './attribution.types'

const report = (call: string, values: object) => outsideServices.report('appsFlyer', { call, ...values })

export const attribution: Attribution = {
  onInstallConversion: listener => outsideServices.on('install', listener),
  onDeepLink: listener => outsideServices.on('deep-link', listener),
  setLanguage: language => report('setLanguage', { language }),
  setLinkTemplate: id => report('setLinkTemplate', { id }),
  start: options => report('start', { options }),
  logEvent: (name, properties) => report('logEvent', { name, properties }),
  setCustomerId: id => report('setCustomerId', { id }),
  setUninstallToken: token => report('setUninstallToken', { token }),
  // Checking the host first also keeps `deviceId()` from creating and storing an id that nobody
  // would use.
  getDeviceId: async () => (outsideServices.isReachable ? deviceId() : undefined),
}
