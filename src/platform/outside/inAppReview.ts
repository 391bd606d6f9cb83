/*
 * Asks for a review through the store's own dialog on the phone, and turns failures into false.
 */
import { isAvailableAsync, requestReview } from 'expo-store-review'
import type { InAppReview } from './inAppReview.types'

export const inAppReview: InAppReview = {
  isAvailable: () => isAvailableAsync().catch(() => false),
  request: () =>
    requestReview().then(
      () => true,
      () => false,
    ),
}
