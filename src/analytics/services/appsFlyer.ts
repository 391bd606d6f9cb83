/*
 * Passes the app's start, its events, the customer's id and the push token on to the attribution
 * SDK, and holds the names that are sent with them. Starting and reading the device id need both
 * settings to be filled; events, customer id and uninstall token also need a build that isn't a
 * test build. Events go through the shared send queue, while the other calls run at once.
 */
import type { EventProperties } from '@/analytics/services/sendQueue'
import { NO_PROPERTIES, sendSoon } from '@/analytics/services/sendQueue'
import { isTestBuild, settings } from '@/core/settings'
import { system } from '@/platform/device/system'
import { attribution } from '@/platform/outside/analytics/attribution'

export const appsFlyerEventNames = {
  appOpened: 'app_opened',
  homeScreen: 'home_screen',
  userLoggedIn: 'af_login',
  userOnBoarded: 'af_complete_registration',
  productPageView: 'af_content_view',
  productAddToCart: 'af_add_to_cart',
  productRemoveFromCart: 'remove_from_cart',
  productPageBackPress: 'pp_back_clicked',
  productPageBookNow: 'pp_book_now_clicked',
} as const

export const appsFlyerEventParameters = {
  userOnBoardingMethod: 'af_registration_method',
  productPrice: 'af_price',
  productName: 'af_content',
  productId: 'af_content_id',
  productType: 'af_content_type',
  currency: 'af_currency',
  timeStamp: 'time_stamp',
  isFirstLaunch: 'is_first_launch',
} as const

const TRACKING_WAIT_SECONDS = 10

/**
 * Either setting alone, left empty, is enough to switch off every function here.
 */
const isConfigured = () => settings.APPS_FLYER_DEV_KEY !== '' && settings.APPS_FLYER_APP_ID !== ''
// Installs and orders of test builds would falsify the campaigns' figures.
const isCounted = () => isConfigured() && !isTestBuild()

/**
 * Test builds start the SDK too, as only the settings are asked here; their events are held back
 * later by `isCounted`.
 */
export function AFInit(): void {
  if (!isConfigured()) return
  if (system.os === 'ios') attribution.setLanguage('EN')
  attribution.setLinkTemplate(settings.ATTRIBUTION_LINK_TEMPLATE_ID)
  attribution.start({
    devKey: settings.APPS_FLYER_DEV_KEY,
    appId: settings.APPS_FLYER_APP_ID,
    isDebug: false,
    trackingWaitSeconds: TRACKING_WAIT_SECONDS,
  })
}

/**
 * Whether the event counts is decided now, not when the queue sends it. The default replaces only
 * undefined: an explicit null is passed on as null.
 */
export function AppsFlyerInstanceEvent(name: string, properties: EventProperties = NO_PROPERTIES): void {
  if (isCounted()) sendSoon(() => attribution.logEvent(name, properties))
}

export function AppsFlyerInstanceCUId(customerId: string): void {
  if (isCounted()) attribution.setCustomerId(customerId)
}

/** With the phone's push token the service can tell when the app has been removed. */
export function AFUnInstallListener(pushToken: string): void {
  if (isCounted()) attribution.setUninstallToken(pushToken)
}

export const AppsFlyerGetUID = async () => (isConfigured() ? attribution.getDeviceId() : undefined)
