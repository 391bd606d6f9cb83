import { asId } from '@/core/api/customerRecords'
import {
  asBoolean,
  asItCame,
  asList,
  asMap,
  asNumber,
  asOneOf,
  asRecord,
  asText,
  type Read,
} from '@/core/readers'

export const asCatalogueType = asOneOf('test', 'checkup')

/**
 * The screen that a tap opens: a route name with its parameters, which only that screen reads. An empty route opens
 * nothing.
 */
export const asNavigationTarget = asRecord({ route: asText, params: asMap(asItCame) })

const asLinkedImage = asRecord({ image: asText, navigation: asNavigationTarget })

/** A card of the category section, or one of the value propositions. */
const asWidget = asRecord({
  key: asText,
  /** "green", or anything else for orange. */
  type: asText,
  title: asText,
  subText: asText,
  iconUrl: asText,
  navigation: asNavigationTarget,
})

/** A marketing banner with its product, or a slide about the laboratories. */
const asBanner = asRecord({
  imageUrl: asText,

  title: asText,
  description: asText,
  type: asCatalogueType,
  productId: asId,

  titleTop: asText,
  titleBottom: asText,
  icon: asText,
  iconTitle: asText,
  iconSubText: asText,
  bottomText: asText,
})

/** One shape for all kinds of section. Each kind reads its own fields, but some events report fields of any kind. */
const asSectionData = asRecord({
  title: asText,
  widgets: asList(asWidget),
  bannerData: asList(asBanner),
  /** Only the marketing section has this field here. */
  noBackGround: asBoolean,

  // Pictures that lead somewhere.
  assetUrl: asText,
  navigation: asNavigationTarget,
  banners: asList(asLinkedImage),
  testimonials: asList(asLinkedImage),

  // The products of a section: those of a tag, of a group's tags, the most booked, or the previously booked.
  tag: asId,
  tagGroup: asId,
  type: asCatalogueType,
  productType: asOneOf('test', 'checkup', 'all'),
  recommendationText: asText,
  description: asText,
  bannerUrl: asText,
})

export const asSectionConfig = asRecord({
  /** Unique among a layout's enabled sections that load late. */
  id: asNumber,
  /**
   * A `SectionKey`, or a kind that this version doesn't know. Such a section stays in the list, so use `lookUp` with
   * its key.
   */
  key: asText,
  /** Ascending; equal values keep the order of the document. */
  order: asNumber,
  enable: asBoolean,
  data: asSectionData,
  noBackGround: asBoolean,
  bannerUrl: asText,

  // The carousel of pictures.
  autoplay: asBoolean,
  /** Milliseconds. */
  autoplayInterval: asNumber,
  loop: asBoolean,
  hidePagination: asBoolean,
  hideTitle: asBoolean,
  /** Points. */
  imageHeight: asNumber,
})

export type CatalogueType = Read<typeof asCatalogueType>
export type NavigationTarget = Read<typeof asNavigationTarget>
export type LinkedImage = Read<typeof asLinkedImage>
export type Banner = Read<typeof asBanner>
export type Widget = Read<typeof asWidget>
export type SectionConfig = Read<typeof asSectionConfig>

export type SectionKey =
  | 'ActiveOrderSection'
  | 'AppUpdateSection'
  | 'CompareCheckups'
  | 'CategorySection'
  | 'ValuePropsSection'
  | 'MarketingWithProductCardsSection'
  | 'LabSection'
  | 'BrandPrimaryS'
  | 'BrandPrimaryM'
  | 'BrandPrimaryL'
  | 'BrandPrimaryXL'
  | 'ProductSection'
  | 'MostBooked'
  | 'PreviouslyBookedSection'
  | 'MasonryGridSection'
  | 'IconGridSection'
  | 'ProductSectionWithFilters'
  | 'TestimonialsSection'
  | 'CustomImageBannerSection'

export type BuiltInSection = SectionConfig & { key: SectionKey }
