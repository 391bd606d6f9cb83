import { picture } from '@/core/config/addresses'
import { testBanners, testBannersForNewCustomers } from '@/core/config/documents/pages/marketingBanners'
import type { PageConfig, PageConfigDocument } from '@/core/config/documents/pages/pageConfig'
import type { Place } from '@/core/config/documents/pages/productSections'
import { mostBooked, previouslyBooked, tagSection } from '@/core/config/documents/pages/productSections'
import {
  heroSection,
  hiddenTestimonials,
  labSection,
  marketingSection,
  testsBrandBanner,
} from '@/core/config/documents/pages/sharedSections'
import { toSearch } from '@/core/config/documents/pages/targets'

const hero = (subTitle: string, bannerImage: string) =>
  heroSection({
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
  })

const mostBookedTests = (place: Place) =>
  mostBooked('test', { ...place, noBackGround: true }, 'Trusted by 1Mn+ Customers')

const vitalOrgans = (place: Place) => tagSection('IconGridSection', place, 'Tests for Vital Organs', 6)

const healthConditions = (place: Place) =>
  tagSection('ProductSectionWithFilters', place, 'Tests for Health Conditions', 7)

const SearchWidget: PageConfig['SearchWidget'] = { enable: true, data: { activeTab: 'test' } }

const forReturningCustomers: PageConfig = {
  SearchWidget,
  HeroSection: hero('Choose from a wide range of 2000+ tests', picture('heroReturningCustomers')),
  sections: [
    previouslyBooked('test', { id: 1, order: 1 }),
    mostBookedTests({ id: 3, order: 2 }),
    vitalOrgans({ id: 4, order: 3 }),
    healthConditions({ id: 5, order: 4 }),
    marketingSection({ id: 2, order: 5, noBackGround: true }, testBanners),
    labSection({ id: 11, order: 6 }),
    hiddenTestimonials({ id: 7, order: 7 }),
    testsBrandBanner({ id: 8, order: 8 }),
  ],
}

const forNewCustomers: PageConfig = {
  SearchWidget,
  HeroSection: hero(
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
