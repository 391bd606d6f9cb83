import { picture } from '@/core/config/addresses'
import type { CityExtras } from '@/core/config/documents/pages/homeSections'
import {
  activeOrders,
  appUpdate,
  bookingCards,
  campaigns,
  companySections,
  comparison,
  dengueBanner,
  hiddenSections,
} from '@/core/config/documents/pages/homeSections'
import type { PageConfig, PageConfigDocument } from '@/core/config/documents/pages/pageConfig'
import { mostBooked, previouslyBooked, tagSection } from '@/core/config/documents/pages/productSections'
import { heroSection } from '@/core/config/documents/pages/sharedSections'
import { toSearch } from '@/core/config/documents/pages/targets'

type City = CityExtras & { heroImageEnabled: boolean; promotion: [discount: string, code: string] }

const anyCity: City = { heroImageEnabled: true, promotion: ['20% OFF*', 'VELZIN20'] }

const bengaluru: City = {
  heroImageEnabled: true,
  promotion: ['15% OFF*', 'HLVUXJ07'],
  comparesCheckups: true,
  dengueBannerTitle: 'Dengue Rapid Test B',
  hasEcgBanner: true,
}

const mumbai: City = {
  ...bengaluru,
  comparesCheckups: false,
  dengueBannerTitle: 'Dengue Rapid Test M',
  heroImageEnabled: false,
}

const delhiRegion: City = { ...anyCity, dengueBannerTitle: 'Dengue Rapid Test D' }

const hero = (city: City, subTitle: string, bannerImage: string) =>
  heroSection({
    title: 'Lab Tests',
    subTitle,
    bannerImage,
    heroImage: picture('heroApp'),
    heroImageEnabled: city.heroImageEnabled,
    promotionalMessage: {
      appOrderCount: 0,
      boldTextArray: city.promotion,
      couponCode: 'HLVUXJ07',
      couponMessage: 'Get {0} | Use {1}',
    },
    navigation: toSearch('test'),
  })

const checkupCategories = tagSection(
  'MasonryGridSection',
  { id: 8, order: 5 },
  'Popular Checkup Categories',
  1,
)
const testCategories = tagSection('IconGridSection', { id: 7, order: 7 }, 'Tests by Categories', 2)

const common = {
  useHopeComponentWithoutCart: true,
  DiscountWidget: {
    enable: true,
    activeSearchTab: 'test',
    data: [
      {
        appOrderCount: 0,
        boldTextArray: ['15%', '₹500*'],
        couponCode: 'HLVUXJ07',
        couponMessage: 'Get {0} off on orders above {1}',
      },
    ],
  },
  SearchWidget: { enable: true, data: { activeTab: 'test' } },
  AppRating: {
    enable: true,
    data: {
      showAfterDays: 0,
      remindMeAfterDays: 90,
      step1: {
        headline: 'Did you like the Velzin experience?',
        subHeadline: 'Hope you had a seamless experience getting tested with Velzin.',
        yesButtonText: 'Yes',
        noButtonText: 'No',
      },
      step2: {
        headline: 'Please tell us how we can improve',
        textAreaPlaceholder: 'Your feedback is extremely valuable to us.',
        submitButtonText: 'Submit',
      },
      events: {
        review_modal_shown: 'review_modal_shown',
        review_modal_user_clicked_yes: 'review_modal_user_clicked_yes',
        review_modal_user_clicked_no: 'review_modal_user_clicked_no',
        review_modal_user_submitted_feedback: 'review_modal_user_submitted_feedback',
      },
    },
  },
} satisfies Partial<PageConfig>

const forReturningCustomers = (city: City): PageConfig => ({
  ...common,
  HeroSection: hero(city, 'Choose from a wide range of 2000+ tests', picture('heroReturningCustomers')),
  sections: [
    appUpdate,
    ...comparison(city),
    activeOrders,
    ...dengueBanner(city),
    previouslyBooked('all', { id: 4, order: 2 }),
    campaigns(city),
    mostBooked('test', { id: 10, order: 4, noBackGround: false }),
    checkupCategories,
    mostBooked('checkup', { id: 6, order: 6, noBackGround: false }),
    testCategories,
    ...companySections,
    ...hiddenSections,
    bookingCards({ id: 24, order: 15 }, false),
  ],
})

/** Checkups come first, since new customers look for a place to start. */
const forNewCustomers = (city: City): PageConfig => ({
  ...common,
  HeroSection: hero(
    city,
    'Get cutting-edge tests in the comfort of your own home.',
    picture('heroNewCustomers'),
  ),
  sections: [
    appUpdate,
    ...comparison(city),
    activeOrders,
    ...dengueBanner(city),
    bookingCards({ id: 24, order: 2 }, true),
    campaigns(city),
    mostBooked('checkup', { id: 6, order: 4, noBackGround: false }),
    checkupCategories,
    mostBooked('test', { id: 10, order: 6, noBackGround: false }),
    testCategories,
    ...companySections,
    ...hiddenSections,
  ],
})

export const homepageConfig: PageConfigDocument = {
  enable: true,
  newUser: {
    default: forNewCustomers(anyCity),
    BLR: forNewCustomers(bengaluru),
    MUM: forNewCustomers(mumbai),
  },
  oldUser: {
    default: forReturningCustomers(anyCity),
    BLR: forReturningCustomers(bengaluru),
    MUM: forReturningCustomers(mumbai),
    NDM: forReturningCustomers(delhiRegion),
    NOA: forReturningCustomers(delhiRegion),
    DEL: forReturningCustomers(delhiRegion),
    FBD: forReturningCustomers(delhiRegion),
  },
}
