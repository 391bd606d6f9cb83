/*
 * Sends the product page's events to the analytics services and holds the page and layout names
 * used in them. Presses on the content page go to all services through one call, plain events go
 * to two services without data, and an addition to the cart goes to three, with fields shaped for
 * each.
 */
import type { EventName } from '@/analytics/eventNames'
import { CartSource } from '@/analytics/eventParametersNames'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { sendToAllServices } from '@/analytics/sendEvent'
import { appsFlyerEventNames, AppsFlyerInstanceEvent } from '@/analytics/services/appsFlyer'
import { cleverTapEventNames, ClevertapInstanceEvent } from '@/analytics/services/cleverTap'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import type { PageProduct } from '@/features/product-page/productPageData'

export const PAGE_NAME = 'Product Page'

/** The names of the two layouts in events. */
export const PageKinds = { fixed: 'Old Test', content: 'New Test' } as const
/**
 * The union of the values, "Old Test" or "New Test", and not of the keys.
 */
export type PageKind = (typeof PageKinds)[keyof typeof PageKinds]

/** Reports a press on the content page. */
export function reportPress(event: EventName, productName?: string, more?: object) {
  // `more` is spread first, so it cannot replace the product name, the page name or the layout.
  sendToAllServices(event, { ...more, productName, pageName: PAGE_NAME, Af_content_type: PageKinds.content })
}

export function sendAnalytics(eventName: string) {
  AppsFlyerInstanceEvent(eventName, {})
  MixpanelInstanceEvent(eventName, {})
}

/** In this event `af_content_type` names the layout, not the kind of product. */
export function reportAddition(type: ProductType, product: PageProduct, pageKind: PageKind) {
  const { id, consumerPrice } = product
  // A checkup is reported by its package name, and any other type by its test name.
  const name = type === 'checkup' ? product.packageName : product.testName
  const forAttribution = {
    af_content_id: id,
    af_content: name,
    af_content_type: pageKind,
    af_price: consumerPrice,
    af_currency: 'INR',
    from: CartSource.productPage,
  }
  // Mixpanel receives the same event name and fields as AppsFlyer. CleverTap gets its own name and
  // `ct_` fields, where `ct_content_type` does carry the kind of product.
  MixpanelInstanceEvent(appsFlyerEventNames.productAddToCart, forAttribution)
  AppsFlyerInstanceEvent(appsFlyerEventNames.productAddToCart, forAttribution)
  ClevertapInstanceEvent(cleverTapEventNames.productAddToCart, {
    ct_content_id: id,
    ct_content: name,
    ct_content_type: type,
    ct_price: consumerPrice,
    ct_currency: 'INR',
    af_content_type: pageKind,
    from: CartSource.productPage,
  })
}
