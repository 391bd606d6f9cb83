import { picture } from '@/core/config/addresses'
import { homeBanners } from '@/core/config/documents/pages/marketingBanners'
import type { Place } from '@/core/config/documents/pages/productSections'
import { tagSection } from '@/core/config/documents/pages/productSections'
import type { LinkedImage, BuiltInSection } from '@/core/config/documents/pages/sectionConfig'
import {
  hiddenTestimonials,
  labSection,
  marketingSection,
  personalisedCheckupBanner,
  testsBrandBanner,
} from '@/core/config/documents/pages/sharedSections'
import { toPersonalisedCheckup, toProduct, toWebPage } from '@/core/config/documents/pages/targets'

/** Additions to the common home page for one city. */
export type CityExtras = {
  comparesCheckups?: boolean
  /** Analytics tell the cities' dengue banners apart by their titles. */
  dengueBannerTitle?: string
  hasEcgBanner?: boolean
}

export const appUpdate: BuiltInSection = {
  id: 1,
  order: 1,
  key: 'AppUpdateSection',
  enable: true,
  data: {},
}

export const activeOrders: BuiltInSection = {
  id: 2,
  order: 1,
  key: 'ActiveOrderSection',
  enable: true,
  data: {},
}

export const comparison = ({ comparesCheckups }: CityExtras): BuiltInSection[] =>
  comparesCheckups
    ? [{ id: 1, order: 1, key: 'CompareCheckups', enable: true, bannerUrl: picture('brandCompareCheckups') }]
    : []

export const dengueBanner = ({ dengueBannerTitle: title }: CityExtras): BuiltInSection[] =>
  title
    ? [
        {
          id: 100,
          order: 2,
          key: 'BrandPrimaryS',
          enable: true,
          data: { title, assetUrl: picture('brandDengueRapidTest'), navigation: toProduct('test', '56') },
        },
      ]
    : []

const ecgBanner: LinkedImage = { image: picture('campaignEcg'), navigation: toProduct('test', '1010816') }

export const campaigns = ({ hasEcgBanner }: CityExtras): BuiltInSection => ({
  id: 3,
  order: 3,
  key: 'CustomImageBannerSection',
  enable: true,
  noBackGround: true,
  autoplay: true,
  autoplayInterval: 2000,
  hidePagination: false,
  hideTitle: true,
  loop: true,
  imageHeight: 200,
  data: {
    title: 'Campaign',
    banners: [
      { image: picture('campaignFever'), navigation: toProduct('checkup', '3105') },
      {
        image: picture('campaignFamilyHealthPass'),
        navigation: toWebPage(
          '/family-health-pass-2?utm_medium=banner&utm_source=brand&utm_campaign=healthpass',
        ),
      },
      { image: picture('campaignSeniorCare'), navigation: toWebPage('/campaign-elder-patient') },
      ...(hasEcgBanner ? [ecgBanner] : []),
      personalisedCheckupBanner,
    ],
  },
})

/** About the company: the last sections of every home page. */
export const companySections: BuiltInSection[] = [
  {
    id: 5,
    order: 8,
    key: 'ValuePropsSection',
    enable: true,
    data: {
      widgets: [
        { key: 'nabl', title: 'In-house labs', subText: 'NABL certified', iconUrl: picture('valueNabl') },
        {
          key: 'timings',
          title: '60 mins collection',
          subText: '6 AM - 10 PM',
          iconUrl: picture('valueTimings'),
        },
        { key: 'tat', title: 'Reports in', subText: '6 hours', iconUrl: picture('valueReports') },
      ],
    },
  },
  labSection({ id: 11, order: 9 }),
  testsBrandBanner({ id: 13, order: 11 }),
  {
    id: 15,
    order: 12,
    key: 'BrandPrimaryS',
    enable: true,
    data: {
      title: 'BrandPrimaryS',
      assetUrl: picture('brandLocation'),
      navigation: { route: '', params: {} },
    },
  },
]

export const bookingCards = (place: Place, enable: boolean): BuiltInSection => ({
  ...place,
  key: 'CategorySection',
  enable,
  data: {
    widgets: [
      {
        key: 'test',
        type: 'orange',
        title: 'Book',
        subText: 'Lab Tests',
        navigation: { route: 'Tests', params: {} },
      },
      {
        key: 'checkup',
        type: 'green',
        title: 'Book',
        subText: 'Checkups',
        navigation: { route: 'Checkups', params: {} },
      },
    ],
  },
})

/** Switched off. A delivered copy of the document only has to switch them on. */
export const hiddenSections: BuiltInSection[] = [
  {
    id: 123,
    order: 2,
    key: 'CustomImageBannerSection',
    enable: false,
    autoplay: false,
    loop: false,
    hidePagination: true,
    hideTitle: true,
    imageHeight: 400,
    data: {
      title: 'PHC',
      banners: [{ image: picture('campaignPersonalisedCheckupTall'), navigation: toPersonalisedCheckup }],
    },
  },
  { ...marketingSection({ id: 6, order: 6 }, homeBanners), enable: false },
  {
    ...tagSection('ProductSectionWithFilters', { id: 9, order: 7 }, 'Tests by Health Conditions', 3),
    enable: false,
  },
  hiddenTestimonials({ id: 12, order: 10 }),
]
