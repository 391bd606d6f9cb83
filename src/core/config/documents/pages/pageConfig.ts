import { byUserAndCity } from '@/core/config/documents/byUserAndCity'
import {
  asCatalogueType,
  asNavigationTarget,
  asSectionConfig,
} from '@/core/config/documents/pages/sectionConfig'
import { asPlaceholderTexts } from '@/core/config/documents/placeholders'
import { asBoolean, asList, asNumber, asRecord, asText, type Read } from '@/core/readers'

/** A sentence. The bold texts take the places of "{0}", "{1}" in turn. */
const asCouponMessage = asRecord({
  couponMessage: asText,
  boldTextArray: asPlaceholderTexts,
  couponCode: asText,
  /** Shown only to customers with at most this many app orders. */
  appOrderCount: asNumber,
})

const asHeroSection = asRecord({
  key: asText,
  enable: asBoolean,
  data: asRecord({
    title: asText,
    subTitle: asText,
    bannerImage: asText,
    /** The home page's second picture, 16:9. */
    heroImage: asText,
    heroImageEnabled: asBoolean,
    promotionalMessage: asCouponMessage,
    /** The search bar opens this. */
    navigation: asNavigationTarget,
  }),
})

const asAppRatingData = asRecord({
  showAfterDays: asNumber,
  remindMeAfterDays: asNumber,
  step1: asRecord({ headline: asText, subHeadline: asText, yesButtonText: asText, noButtonText: asText }),
  step2: asRecord({ headline: asText, textAreaPlaceholder: asText, submitButtonText: asText }),
  events: asRecord({
    review_modal_shown: asText,
    review_modal_user_clicked_yes: asText,
    review_modal_user_clicked_no: asText,
    review_modal_user_submitted_feedback: asText,
  }),
})

/** One layout of a page. The last three fields belong to the home page. */
const asPageConfig = asRecord({
  HeroSection: asHeroSection,
  SearchWidget: asRecord({ enable: asBoolean, data: asRecord({ activeTab: asCatalogueType }) }),
  sections: asList(asSectionConfig),
  DiscountWidget: asRecord({
    enable: asBoolean,
    activeSearchTab: asCatalogueType,
    data: asList(asCouponMessage),
  }),
  AppRating: asRecord({ enable: asBoolean, data: asAppRatingData }),
  /** Shows the coupon strip if there is no cart bar. */
  useHopeComponentWithoutCart: asBoolean,
})

export const asPageConfigDocument = asRecord({ enable: asBoolean, ...byUserAndCity(asPageConfig) })

export type CouponMessage = Read<typeof asCouponMessage>
export type HeroSection = Read<typeof asHeroSection>
export type AppRatingData = Read<typeof asAppRatingData>
export type PageConfig = Read<typeof asPageConfig>
export type PageConfigDocument = Read<typeof asPageConfigDocument>
