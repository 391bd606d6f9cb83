import { memberDetailsPageConfig } from '../../src/core/config/documents/memberDetailsPageConfig'
import { orderFunnelConfig } from '../../src/core/config/documents/orderFunnelConfig'
import { pathOf } from '../hosts'
import { homeWithAccount } from './accountBanners'
import { homeWithMoreSections } from './homeWithMoreSections'

const popular = { enable: true, text: 'Popular!' }
const recommended = (text: string) => ({ enable: true, text })

/**
 * The tags of products, by kind and public id. The search lists all of these products near its top before anybody
 * types.
 */
const tags = {
  test_40: { popular, recommended: recommended('Doctors recommend') },
  checkup_1002: { popular },
  checkup_1003: { recommended: recommended('Best value') },
}

const ON = { enable: true }

/** The notes need both documents. */
export const wholeMemberDetails = {
  MEMBER_DETAILS_PAGE_CONFIG: {
    ...memberDetailsPageConfig,
    coupons: ON,
    pricingDetails: ON,
    specialInstructions: ON,
  },
  ORDER_FUNNEL_CONFIG: { ...orderFunnelConfig, specialInstructions: ON },
}

/** Documents that the page sets with one press: they show what the built-in ones leave out. */
export const readyDocuments = (origin: string) => [
  {
    about: 'Home with the collapsing header',
    documents: { ASSISTED_PURCHASE_CONFIG: { isAssistedPurchaseEnabled: false } },
  },
  {
    about: 'Home with update card, testimonials and more banners',
    documents: { HOMEPAGE_CONFIG: homeWithMoreSections(origin + pathOf('MEDIA_HOST')) },
  },
  {
    about: 'Home with the screens of the account',
    documents: { HOMEPAGE_CONFIG: homeWithAccount(origin) },
  },
  {
    about: 'Search with tags',
    documents: {
      SEARCH_PAGE_CONFIG: {
        searchVersion: 'v1',
        newUser: { default: { tags } },
        oldUser: { default: { tags } },
        checkupComparision: { enable: true },
      },
    },
  },
  { about: 'Member details with coupons, price summary and notes', documents: wholeMemberDetails },
]
