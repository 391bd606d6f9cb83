import { homeWithMoreSections } from './homeWithMoreSections'

const popular = { enable: true, text: 'Popular!' }
const recommended = (text: string) => ({ enable: true, text })

/** By kind and public id. All of them stand near the top before anything is typed. */
const tags = {
  test_40: { popular, recommended: recommended('Doctors recommend') },
  checkup_1002: { popular },
  checkup_1003: { recommended: recommended('Best value') },
}

/** Documents that the page sets with one press: they show what the built-in ones leave out. */
export const readyDocuments = (mediaHost: string) => [
  {
    about: 'Home with the collapsing header',
    key: 'ASSISTED_PURCHASE_CONFIG',
    document: { isAssistedPurchaseEnabled: false },
  },
  {
    about: 'Home with update card, testimonials and more banners',
    key: 'HOMEPAGE_CONFIG',
    document: homeWithMoreSections(mediaHost),
  },
  {
    about: 'Search with tags',
    key: 'SEARCH_PAGE_CONFIG',
    document: {
      searchVersion: 'v1',
      newUser: { default: { tags } },
      oldUser: { default: { tags } },
      checkupComparision: { enable: true },
    },
  },
]
