import { links } from '@/platform/device/other-apps/links'
import { givenSettings } from '@/platform/start/givenSettings'
import type { InAppReview } from './inAppReview.types'

const storePage = givenSettings.ANDROID_PLAY_STORE_LINK

/** A browser has no store to ask, so it opens the app's page there. */
export const inAppReview: InAppReview = {
  isAvailable: async () => Boolean(storePage),
  request: () =>
    links.open(String(storePage)).then(
      () => true,
      () => false,
    ),
}
