import type { ByUserAndCity } from '@/core/config/documents/byUserAndCity'

export type CatalogueType = 'test' | 'checkup'

/** Where a tap leads: a route name with its parameters. An empty route leads nowhere. */
export type NavigationTarget = { route: string; params: Record<string, string | boolean> }

/** A sentence whose "{0}", "{1}" take the bold texts in turn. */
export type CouponMessage = {
  couponMessage: string
  boldTextArray: string[]
  couponCode: string
  /** Shown only to customers with at most this many app orders. */
  appOrderCount: number
}

export type HeroSection = {
  key: 'HeroSection'
  enable: boolean
  data: {
    title: string
    subTitle: string
    bannerImage: string
    /** The home page's second picture, 16:9. */
    heroImage?: string
    heroImageEnabled?: boolean
    promotionalMessage: CouponMessage
    /** Where the search bar leads. */
    navigation: NavigationTarget
  }
}

export type AppRatingData = {
  showAfterDays: number
  remindMeAfterDays: number
  step1: { headline: string; subHeadline: string; yesButtonText: string; noButtonText: string }
  step2: { headline: string; textAreaPlaceholder: string; submitButtonText: string }
  events: Record<
    | 'review_modal_shown'
    | 'review_modal_user_clicked_yes'
    | 'review_modal_user_clicked_no'
    | 'review_modal_user_submitted_feedback',
    string
  >
}

export type LinkedImage = { image: string; navigation: NavigationTarget }

export type CategoryWidget = {
  key: CatalogueType
  type: 'orange' | 'green'
  title: string
  subText: string
  navigation: NavigationTarget
}

export type ValueWidget = { key: string; title: string; subText: string; iconUrl: string }

export type MarketingBanner = {
  title: string
  description: string
  imageUrl: string
  type: CatalogueType
  productId: string
}

export type LabBanner = {
  titleTop: string
  titleBottom: string
  icon: string
  iconTitle: string
  iconSubText: string
  bottomText: string
  imageUrl: string
}

type ProductList = { title: string; recommendationText?: string; description: string; bannerUrl?: string }
type BrandImage = { title: string; assetUrl: string; navigation: NavigationTarget }
type TagGroup = { title: string; tagGroup: number }

/** Every kind of section with what it shows. */
export type SectionData = {
  ActiveOrderSection: Record<string, never>
  AppUpdateSection: Record<string, never>
  CompareCheckups: undefined
  CategorySection: { title?: string; widgets: CategoryWidget[] }
  ValuePropsSection: { title?: string; widgets: ValueWidget[] }
  MarketingWithProductCardsSection: { title: string; noBackGround?: boolean; bannerData: MarketingBanner[] }
  LabSection: { title: string; bannerData: LabBanner[] }
  BrandPrimaryS: BrandImage
  BrandPrimaryM: BrandImage
  BrandPrimaryL: BrandImage
  BrandPrimaryXL: BrandImage
  ProductSection: ProductList & { tag: number }
  MostBooked: ProductList & { type: CatalogueType }
  PreviouslyBookedSection: ProductList & { productType: CatalogueType | 'all' }
  MasonryGridSection: TagGroup
  IconGridSection: TagGroup
  ProductSectionWithFilters: TagGroup
  TestimonialsSection: { title: string; testimonials: LinkedImage[] }
  CustomImageBannerSection: { title: string; banners: LinkedImage[] }
}

export type SectionKey = keyof SectionData

export type Carousel = {
  autoplay: boolean
  /** Milliseconds. */
  autoplayInterval: number
  loop: boolean
  hidePagination: boolean
  hideTitle: boolean
  /** Points. */
  imageHeight: number
}

type SectionFrame = Partial<Carousel> & {
  /** No two enabled sections of a layout that load late share one. */
  id: number
  /** Ascending; equal values keep the order of the document. */
  order: number
  enable: boolean
  noBackGround?: boolean
  bannerUrl?: string
}

type SectionOf<Key extends SectionKey> = SectionFrame & { key: Key } & (SectionData[Key] extends undefined
    ? { data?: undefined }
    : { data: SectionData[Key] })

export type SectionConfig = { [Key in SectionKey]: SectionOf<Key> }[SectionKey]

/** One layout of a page. The last three fields belong to the home page. */
export type PageConfig = {
  HeroSection: HeroSection
  SearchWidget: { enable: boolean; data: { activeTab: CatalogueType } }
  sections: SectionConfig[]
  DiscountWidget?: { enable: boolean; activeSearchTab: CatalogueType; data: CouponMessage[] }
  AppRating?: { enable: boolean; data: AppRatingData }
  /** The coupon strip shows where there is no cart bar. */
  useHopeComponentWithoutCart?: boolean
}

export type PageConfigDocument = ByUserAndCity<PageConfig> & { enable: boolean }
