import { picture } from '@/core/config/addresses'
import type { HeroSection } from '@/core/config/documents/pages/pageConfig'
import type { Place } from '@/core/config/documents/pages/productSections'
import type { LinkedImage, Banner, BuiltInSection } from '@/core/config/documents/pages/sectionConfig'
import { toPersonalisedCheckup, toSearch } from '@/core/config/documents/pages/targets'

export const heroSection = (data: HeroSection['data']): HeroSection => ({
  key: 'HeroSection',
  enable: true,
  data,
})

export const personalisedCheckupBanner: LinkedImage = {
  image: picture('campaignPersonalisedCheckup'),
  navigation: toPersonalisedCheckup,
}

const labBanners: Banner[] = [
  {
    titleTop: 'Hygienic & Professional',
    titleBottom: 'Tervos',
    icon: picture('labTrainingIcon'),
    iconTitle: '100+ hours',
    iconSubText: 'of training',
    bottomText:
      'Well-groomed Tervos who are trained for 100+ hours for you to have a painless single prick experience',
    imageUrl: picture('labTraining'),
  },
  {
    titleTop: 'Fast, Safe and',
    titleBottom: 'Accurate',
    icon: picture('labOnTimeIcon'),
    iconTitle: '100% on-time',
    iconSubText: 'sample collection',
    bottomText:
      'Samples are sent straight to our labs at the right temperature for you to get the most accurate results',
    imageUrl: picture('labOnTime'),
  },
  {
    titleTop: 'State-of-the-Art',
    titleBottom: 'Labs',
    icon: picture('labCertifiedIcon'),
    iconTitle: 'NABL & ICMR',
    iconSubText: 'certified labs',
    bottomText:
      'Fully automated labs where our team of expert pathologists & technicians deliver four-sigma quality',
    imageUrl: picture('labCertified'),
  },
]

export const labSection = (place: Place): BuiltInSection => ({
  ...place,
  key: 'LabSection',
  enable: true,
  data: { title: 'WHY VELZIN?', bannerData: labBanners },
})

const placeholders: LinkedImage[] = (
  ['testimonial1', 'testimonial2', 'testimonial3', 'testimonial4'] as const
).map(name => ({ image: picture(name), navigation: toSearch() }))

export const hiddenTestimonials = (place: Place): BuiltInSection => ({
  ...place,
  key: 'TestimonialsSection',
  enable: false,
  noBackGround: true,
  data: { title: 'Feedback', testimonials: placeholders },
})

export const testsBrandBanner = (place: Place): BuiltInSection => ({
  ...place,
  key: 'BrandPrimaryXL',
  enable: true,
  data: { title: 'BrandPrimaryXL', assetUrl: picture('brandTests'), navigation: toSearch('test') },
})

export const marketingSection = (place: Place, bannerData: Banner[]) =>
  ({
    ...place,
    key: 'MarketingWithProductCardsSection',
    enable: true,
    data: { title: 'MarketingWithProductCardsSection', bannerData },
  }) satisfies BuiltInSection
