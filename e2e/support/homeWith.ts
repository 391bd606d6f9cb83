import type { Company } from '../../services/company'
import type { RouteName } from '../../src/core/navigation/routeNames'

/** Makes Home show only these sections, for every customer and city. */
export function homeWith(company: Company, ...sections: { key: string; data?: object }[]) {
  const layout = {
    HeroSection: { enable: true, data: { title: 'Lab Tests' } },
    sections: sections.map((section, index) => ({
      id: index + 1,
      order: index + 1,
      enable: true,
      ...section,
    })),
  }
  company.remoteConfig.set('HOMEPAGE_CONFIG', {
    enable: true,
    newUser: { default: layout },
    oldUser: { default: layout },
  })
}

/** Makes Home a single banner. It opens a screen to which no button leads. */
export function bannerTo(company: Company, route: RouteName, params?: object) {
  const assetUrl = `${company.settings.MEDIA_HOST}/portraits/doctor.svg`
  homeWith(company, { key: 'BrandPrimaryS', data: { title: route, assetUrl, navigation: { route, params } } })
}
