import { settings } from '@/core/settings'
import { productAnalytics } from '@/platform/productAnalytics'

productAnalytics.start(settings.MIXPANEL_PROJECT_TOKEN, { automaticEvents: true })

/** The one client of product analytics. Events sent on it directly go without the common properties. */
export const TrackingServiceInstance = productAnalytics
