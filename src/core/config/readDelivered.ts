import { asAppBannersConfig } from '@/core/config/documents/appBannersConfig'
import { asAppUpdateConfig } from '@/core/config/documents/appUpdateConfig'
import { asAssistedPurchaseConfig } from '@/core/config/documents/assistedPurchaseConfig'
import { asMemberDetailsPageConfig } from '@/core/config/documents/memberDetailsPageConfig'
import { asNavigationConfig } from '@/core/config/documents/navigationConfig'
import { asOrderFunnelConfig } from '@/core/config/documents/orderFunnelConfig'
import { asOrderSummaryPageConfig } from '@/core/config/documents/orderSummaryPageConfig'
import { asPageConfigDocument } from '@/core/config/documents/pages/pageConfig'
import { asPaymentPageConfig } from '@/core/config/documents/paymentPageConfig'
import { asPermissionConfig } from '@/core/config/documents/permissionConfig'
import { asProductDetailConfig } from '@/core/config/documents/productDetailConfig'
import { asRecordsConfig } from '@/core/config/documents/recordsConfig'
import { asSearchPageConfig } from '@/core/config/documents/searchPageConfig'
import { asSelectAddressPageConfig } from '@/core/config/documents/selectAddressPageConfig'
import { asSelectSlotsPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { asServicesConfig } from '@/core/config/documents/servicesConfig'
import type { RemoteConfigKey } from '@/core/config/remoteConfigKeys'
import { parseJson } from '@/core/json'
import { isRecord } from '@/core/plainObjects'
import { asRecord, type Read, type Reader } from '@/core/readers'

const asRemoteConfig = asRecord({
  PERMISSION_CONFIG: asPermissionConfig,
  HOMEPAGE_CONFIG: asPageConfigDocument,
  ASSISTED_PURCHASE_CONFIG: asAssistedPurchaseConfig,
  TESTS_CATEGORY_PAGE_CONFIG: asPageConfigDocument,
  CHECKUPS_CATEGORY_PAGE_CONFIG: asPageConfigDocument,
  PRODUCT_DETAIL_CONFIG: asProductDetailConfig,
  APP_BANNERS_CONFIG: asAppBannersConfig,
  SERVICES_CONFIG: asServicesConfig,
  NAVIGATION_CONFIG: asNavigationConfig,
  ORDER_FUNNEL_CONFIG: asOrderFunnelConfig,
  PAYMENT_PAGE_CONFIG: asPaymentPageConfig,
  MEMBER_DETAILS_PAGE_CONFIG: asMemberDetailsPageConfig,
  RECORDS_CONFIG: asRecordsConfig,
  SELECT_SLOTS_PAGE_CONFIG: asSelectSlotsPageConfig,
  APP_UPDATE_CONFIG: asAppUpdateConfig,
  SELECT_ADDRESS_PAGE_CONFIG: asSelectAddressPageConfig,
  ORDER_SUMMARY_PAGE_CONFIG: asOrderSummaryPageConfig,
  SEARCH_PAGE_CONFIG: asSearchPageConfig,
  CODE_PUSH_CONFIG: asRecord({}),
} satisfies Record<RemoteConfigKey, Reader<object>>)

/**
 * The documents in force. A delivered document replaces the whole built-in one. Any field may be missing, but none is
 * of another kind.
 */
export type RemoteConfig = Read<typeof asRemoteConfig>

/**
 * The documents among the delivered texts. A text is left out if it isn't JSON, or says nothing (false, 0, null, "").
 */
export function readDelivered(texts: Record<string, string>): RemoteConfig {
  const documents = Object.entries(texts).flatMap(([key, text]) => {
    const document = parseJson(text)
    return document ? [[key, isRecord(document) ? document : {}]] : []
  })
  return asRemoteConfig(Object.fromEntries(documents)) ?? {}
}

/** undefined when the delivered documents don't say. */
export function readSlotPageExperiment({ MEMBER_DETAILS_PAGE_CONFIG }: RemoteConfig): boolean | undefined {
  const { pricingDetails, coupons } = MEMBER_DETAILS_PAGE_CONFIG ?? {}
  if (!pricingDetails || !coupons) return undefined
  return Boolean(pricingDetails.enable || coupons.enable)
}
