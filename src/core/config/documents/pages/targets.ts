import { webPage } from '@/core/config/addresses'
import type { CatalogueType, NavigationTarget } from '@/core/config/documents/pages/sectionConfig'

export const toSearch = (activeTab?: CatalogueType): NavigationTarget => ({
  route: 'Search',
  params: activeTab ? { activeTab } : {},
})

export const toProduct = (type: CatalogueType, productId: string): NavigationTarget => ({
  route: 'ProductPage',
  params: { type, productId },
})

/** A page of the company's web site, in the phone's browser. */
export const toWebPage = (path: string): NavigationTarget => ({
  route: 'OpenLink',
  params: { link: webPage(path), openOutSideApp: true },
})

export const toPersonalisedCheckup = toWebPage(
  '/products/personalised-health-checkup?utm_source=app&utm_medium=banner&utm_campaign=PHClaunch',
)
