/*
 * Passes calls on to the attribution library through `withAppsFlyer`, whose result may be
 * undefined. Then no listener is called, and `getDeviceId` resolves to undefined. Callers don't
 * learn whether starting, logging or setting a value worked, since rejections and callbacks end in
 * `nothing`.
 */
import type * as AppsFlyer from 'react-native-appsflyer'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import type { Attribution } from './attribution.types'

const withAppsFlyer = optionalLibrary(
  'RNAppsFlyer',
  () => (require('react-native-appsflyer') as typeof AppsFlyer).default,
)
/**
 * Serves as the function that stops listening when there is nothing to stop, and as a callback for
 * results that aren't used.
 */
const nothing = () => undefined

export const attribution: Attribution = {
  // Add both listeners before `start`, or the first data may arrive while nobody listens.
  onInstallConversion: listener =>
    withAppsFlyer(service => service.onInstallConversionData(({ data }) => listener(data))) ?? nothing,
  onDeepLink: listener =>
    withAppsFlyer(service => service.onDeepLink(({ data }) => listener(data))) ?? nothing,
  setLanguage: language => withAppsFlyer(service => service.setCurrentDeviceLanguage(language)),
  setLinkTemplate: id => withAppsFlyer(service => service.setAppInviteOneLinkID(id, nothing)),
  start({ devKey, appId, isDebug, trackingWaitSeconds }) {
    const options = {
      devKey,
      appId,
      isDebug,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
      timeToWaitForATTUserAuthorization: trackingWaitSeconds,
    }
    withAppsFlyer(service => service.initSdk(options))?.catch(nothing)
  },
  logEvent: (name, values) =>
    void withAppsFlyer(service => service.logEvent(name, values ?? {}))?.catch(nothing),
  setCustomerId: id => withAppsFlyer(service => service.setCustomerUserId(id, nothing)),
  setUninstallToken: token => withAppsFlyer(service => service.updateServerUninstallToken(token, nothing)),
  // An error from the library resolves to undefined, so it looks the same to the caller as a
  // missing library.
  getDeviceId: async () =>
    withAppsFlyer(
      service =>
        new Promise<string | undefined>(resolve =>
          service.getAppsFlyerUID((error, id) => resolve(error ? undefined : id)),
        ),
    ),
}
