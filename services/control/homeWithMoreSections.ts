import { MEDIA, type MediaName } from '../../src/core/config/media'

/** A home page with the sections that no built-in page shows, for every customer in every city. */
export function homeWithMoreSections(mediaHost: string) {
  const picture = (name: MediaName) => mediaHost + MEDIA[name]
  const toSearch = { route: 'Search', params: { activeTab: 'test' } }
  const testimonials = (['testimonial1', 'testimonial2', 'testimonial3', 'testimonial4'] as const).map(
    name => ({
      image: picture(name),
      navigation: toSearch,
    }),
  )
  const sections = [
    // Home leaves out a section whose data is empty.
    { key: 'AppUpdateSection', data: { title: 'Update' } },
    {
      key: 'BrandPrimaryL',
      data: {
        title: 'Compare',
        assetUrl: picture('brandCompareCheckups'),
        navigation: { route: 'CheckupComparison' },
      },
    },
    {
      key: 'BrandPrimaryM',
      data: { title: 'Support', navigation: { route: 'WhatsApp' } },
    },
    { key: 'ProductSection', data: { title: 'Full Body Checkups', tag: 101 } },
    { key: 'TestimonialsSection', noBackGround: true, data: { title: 'Feedback', testimonials } },
  ]
  const layout = {
    HeroSection: {
      data: {
        subTitle: 'Choose from a wide range of 2000+ tests',
        bannerImage: picture('heroReturningCustomers'),
        promotionalMessage: {
          appOrderCount: 0,
          couponMessage: 'Get {0} | Use {1}',
          boldTextArray: ['20% OFF*', 'VELZIN20'],
        },
        navigation: toSearch,
      },
    },
    sections: sections.map((section, place) => ({
      id: place + 1,
      order: place + 1,
      enable: true,
      ...section,
    })),
  }
  return { enable: true, newUser: { default: layout }, oldUser: { default: layout } }
}
