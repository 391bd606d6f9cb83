import { picture } from '@/core/config/addresses'
import { testBanners, testBannersForNewCustomers } from '@/core/config/documents/marketingBanners'
import type {
  HeroSection,
  PageConfig,
  PageConfigDocument,
  SectionConfig,
} from '@/core/config/documents/pageConfig'
import type { Place } from '@/core/config/documents/sharedSections'
import {
  filteredListBanner,
  hiddenTestimonials,
  labSection,
  marketingSection,
  testsBrandBanner,
  toSearch,
} from '@/core/config/documents/sharedSections'

const heroSection = (subTitle: string, bannerImage: string): HeroSection => ({
  key: 'HeroSection',
  enable: true,
  data: {
    title: 'Lab Tests',
    subTitle,
    bannerImage,
    promotionalMessage: {
      appOrderCount: 0,
      boldTextArray: ['20% OFF*', 'VELZIN20'],
      couponCode: 'VELZIN20',
      couponMessage: 'Get {0} | USE CODE {1}',
    },
    navigation: toSearch('test'),
  },
})

const mostBookedTests = (place: Place): SectionConfig => ({
  ...place,
  key: 'MostBooked',
  enable: true,
  noBackGround: true,
  data: {
    type: 'test',
    title: 'Most Booked Tests',
    description: 'Your most booked tests will show up here',
    recommendationText: 'Trusted by 1Mn+ Customers',
    bannerUrl: filteredListBanner,
  },
})

const vitalOrgans = (place: Place): SectionConfig => ({
  ...place,
  key: 'IconGridSection',
  enable: true,
  data: { title: 'Tests for Vital Organs', tagGroup: 6 },
})

const healthConditions = (place: Place): SectionConfig => ({
  ...place,
  key: 'ProductSectionWithFilters',
  enable: true,
  data: { title: 'Tests for Health Conditions', tagGroup: 7 },
})

const SearchWidget: PageConfig['SearchWidget'] = { enable: true, data: { activeTab: 'test' } }

const forReturningCustomers: PageConfig = {
  SearchWidget,
  HeroSection: heroSection('Choose from a wide range of 2000+ tests', picture('heroReturningCustomers')),
  sections: [
    {
      id: 1,
      order: 1,
      key: 'PreviouslyBookedSection',
      enable: true,
      noBackGround: true,
      data: {
        productType: 'test',
        title: 'Previously Booked Tests',
        description: 'Your previous orders will show up here',
        recommendationText: 'Your previous orders will show up here',
        bannerUrl: filteredListBanner,
      },
    },
    mostBookedTests({ id: 3, order: 2 }),
    vitalOrgans({ id: 4, order: 3 }),
    healthConditions({ id: 5, order: 4 }),
    { ...marketingSection({ id: 2, order: 5 }, testBanners), noBackGround: true },
    labSection({ id: 11, order: 6 }),
    hiddenTestimonials({ id: 7, order: 7 }),
    testsBrandBanner({ id: 8, order: 8 }),
  ],
}

const forNewCustomers: PageConfig = {
  SearchWidget,
  HeroSection: heroSection(
    'Get cutting-edge tests in the comfort of your own home.',
    picture('heroNewCustomersTests'),
  ),
  sections: [
    mostBookedTests({ id: 1, order: 1 }),
    vitalOrgans({ id: 3, order: 2 }),
    marketingSection({ id: 2, order: 3 }, testBannersForNewCustomers),
    healthConditions({ id: 4, order: 4 }),
    labSection({ id: 5, order: 5 }),
    hiddenTestimonials({ id: 6, order: 6 }),
    testsBrandBanner({ id: 7, order: 7 }),
  ],
}

export const testsCategoryPageConfig: PageConfigDocument = {
  enable: true,
  newUser: { default: forNewCustomers },
  oldUser: { default: forReturningCustomers },
}
