import { MEDIA } from '../../src/core/config/media'

type Section = { key: string; noBackGround?: boolean; data: object }

export const TO_SEARCH = { route: 'Search', params: { activeTab: 'test' } }

/** The document of a home page with these sections, for every customer in every city. */
export function homeOf(mediaHost: string, sections: Section[]) {
  const layout = {
    HeroSection: {
      data: {
        subTitle: 'Choose from a wide range of 2000+ tests',
        bannerImage: mediaHost + MEDIA.heroReturningCustomers,
        promotionalMessage: {
          appOrderCount: 0,
          couponMessage: 'Get {0} | Use {1}',
          boldTextArray: ['15% OFF*', 'HLVUXJ07'],
        },
        navigation: TO_SEARCH,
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
