import { picture } from '@/core/config/addresses'
import { checkupBanners, checkupBannersForNewCustomers } from '@/core/config/documents/pages/marketingBanners'
import type { PageConfig, PageConfigDocument } from '@/core/config/documents/pages/pageConfig'
import type { Place } from '@/core/config/documents/pages/productSections'
import { mostBooked, previouslyBooked, tagSection } from '@/core/config/documents/pages/productSections'
import type { BuiltInSection } from '@/core/config/documents/pages/sectionConfig'
import {
  heroSection,
  hiddenTestimonials,
  labSection,
  marketingSection,
  personalisedCheckupBanner,
} from '@/core/config/documents/pages/sharedSections'
import { toSearch } from '@/core/config/documents/pages/targets'

const hero = (subTitle: string, bannerImage: string) =>
  heroSection({
    title: 'Health Checkups',
    subTitle,
    bannerImage,
    promotionalMessage: {
      appOrderCount: 0,
      boldTextArray: ['20% OFF*', 'VELZIN20'],
      couponCode: 'VELZIN20',
      couponMessage: 'Get {0} | Use code {1}',
    },
    navigation: toSearch('checkup'),
  })

const campaign = (place: Place, title: string, carousel: Partial<BuiltInSection>): BuiltInSection => ({
  ...place,
  key: 'CustomImageBannerSection',
  enable: true,
  noBackGround: true,
  autoplay: false,
  autoplayInterval: 2000,
  hidePagination: true,
  hideTitle: true,
  loop: false,
  imageHeight: 200,
  ...carousel,
  data: { title, banners: [personalisedCheckupBanner] },
})

const popularCheckups = (place: Place) => tagSection('MasonryGridSection', place, 'Popular Checkups', 4)

const curatedCheckups = (place: Place) => tagSection('IconGridSection', place, 'Curated Checkups ', 5)

const brandBanner = (place: Place): BuiltInSection => ({
  ...place,
  key: 'BrandPrimaryXL',
  enable: true,
  data: { title: 'BrandPrimaryXL', assetUrl: picture('brandCheckups'), navigation: toSearch() },
})

const forReturningCustomers: PageConfig = {
  SearchWidget: { enable: true, data: { activeTab: 'checkup' } },
  HeroSection: hero('Choose from a wide range of 100+ checkups', picture('heroReturningCustomers')),
  sections: [
    previouslyBooked('checkup', { id: 1, order: 1 }),
    mostBooked('checkup', { id: 4, order: 1 }),
    campaign({ id: 9, order: 2 }, 'Campaign', {}),
    popularCheckups({ id: 3, order: 3 }),
    marketingSection({ id: 2, order: 4 }, checkupBanners),
    curatedCheckups({ id: 5, order: 4 }),
    labSection({ id: 6, order: 6 }),
    hiddenTestimonials({ id: 7, order: 7 }),
    brandBanner({ id: 8, order: 8 }),
  ],
}

const forNewCustomers: PageConfig = {
  SearchWidget: { enable: true, data: { activeTab: 'test' } },
  HeroSection: hero('Empowering lives through comprehensive health checkups', picture('heroNewCustomers')),
  sections: [
    mostBooked('checkup', { id: 3, order: 1, noBackGround: true }, 'Recommended by Doctors'),
    campaign({ id: 5, order: 2 }, 'Health Checkup - Personalised for you!', {
      autoplay: true,
      hideTitle: false,
    }),
    popularCheckups({ id: 2, order: 3 }),
    curatedCheckups({ id: 4, order: 4 }),
    marketingSection({ id: 1, order: 5 }, checkupBannersForNewCustomers),
    labSection({ id: 5, order: 6 }),
    hiddenTestimonials({ id: 6, order: 7 }),
    brandBanner({ id: 7, order: 8 }),
  ],
}

export const checkupsCategoryPageConfig: PageConfigDocument = {
  enable: true,
  newUser: { default: forNewCustomers },
  oldUser: { default: forReturningCustomers },
}
