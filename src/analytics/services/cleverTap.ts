import type { EventProperties } from '@/analytics/services/sendQueue'
import { NO_PROPERTIES, sendSoon } from '@/analytics/services/sendQueue'
import { engagement } from '@/platform/outside/analytics/engagement'

export const cleverTapEventNames = {
  userLoggedIn: 'ct_login',
  userOnBoarded: 'ct_complete_registration',
  productAddToCart: 'ct_add_to_cart',
  productRemoveFromCart: 'ct_remove_from_cart',
  purchase: 'ct_purchase',
} as const

/** The app doesn't use this at present. */
export const cleverTapEventParameters = {
  productPrice: 'ct_price',
  productName: 'ct_content',
  productId: 'ct_content_id',
  productType: 'ct_content_type',
  currency: 'ct_currency',
} as const

/** A purchase is recorded as a charge, which has no name of its own. */
export function ClevertapInstanceEvent(name: string, properties: EventProperties = NO_PROPERTIES): void {
  sendSoon(() =>
    name === cleverTapEventNames.purchase
      ? engagement.charged(properties, [])
      : engagement.event(name, properties),
  )
}
