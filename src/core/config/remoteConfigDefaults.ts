import { appBannersConfig } from '@/core/config/documents/appBannersConfig'
import { appUpdateConfig } from '@/core/config/documents/appUpdateConfig'
import { assistedPurchaseConfig } from '@/core/config/documents/assistedPurchaseConfig'
import { memberDetailsPageConfig } from '@/core/config/documents/memberDetailsPageConfig'
import { navigationConfig } from '@/core/config/documents/navigationConfig'
import { orderFunnelConfig } from '@/core/config/documents/orderFunnelConfig'
import { orderSummaryPageConfig } from '@/core/config/documents/orderSummaryPageConfig'
import { checkupsCategoryPageConfig } from '@/core/config/documents/pages/checkupsCategoryPageConfig'
import { homepageConfig } from '@/core/config/documents/pages/homepageConfig'
import { testsCategoryPageConfig } from '@/core/config/documents/pages/testsCategoryPageConfig'
import { paymentPageConfig } from '@/core/config/documents/paymentPageConfig'
import { permissionConfig } from '@/core/config/documents/permissionConfig'
import { productDetailConfig } from '@/core/config/documents/productDetailConfig'
import { recordsConfig } from '@/core/config/documents/recordsConfig'
import { searchPageConfig } from '@/core/config/documents/searchPageConfig'
import { selectAddressPageConfig } from '@/core/config/documents/selectAddressPageConfig'
import { selectSlotsPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { servicesConfig } from '@/core/config/documents/servicesConfig'
import type { RemoteConfig } from '@/core/config/readDelivered'

/** The documents that serve until the configuration service delivers others. */
export const RemoteConfigDefaults = {
  PERMISSION_CONFIG: permissionConfig,
  HOMEPAGE_CONFIG: homepageConfig,
  ASSISTED_PURCHASE_CONFIG: assistedPurchaseConfig,
  TESTS_CATEGORY_PAGE_CONFIG: testsCategoryPageConfig,
  CHECKUPS_CATEGORY_PAGE_CONFIG: checkupsCategoryPageConfig,
  PRODUCT_DETAIL_CONFIG: productDetailConfig,
  APP_BANNERS_CONFIG: appBannersConfig,
  SERVICES_CONFIG: servicesConfig,
  NAVIGATION_CONFIG: navigationConfig,
  ORDER_FUNNEL_CONFIG: orderFunnelConfig,
  PAYMENT_PAGE_CONFIG: paymentPageConfig,
  MEMBER_DETAILS_PAGE_CONFIG: memberDetailsPageConfig,
  RECORDS_CONFIG: recordsConfig,
  SELECT_SLOTS_PAGE_CONFIG: selectSlotsPageConfig,
  APP_UPDATE_CONFIG: appUpdateConfig,
  SELECT_ADDRESS_PAGE_CONFIG: selectAddressPageConfig,
  ORDER_SUMMARY_PAGE_CONFIG: orderSummaryPageConfig,
  SEARCH_PAGE_CONFIG: searchPageConfig,
} satisfies Required<Omit<RemoteConfig, 'CODE_PUSH_CONFIG'>>
