import { picture } from '@/core/config/addresses'
import type { CatalogueType, BuiltInSection } from '@/core/config/documents/pages/sectionConfig'

/** A section's place on its page. */
export type Place = { id: number; order: number; noBackGround?: boolean }

/** The picture above the list that a product section opens. */
const bannerUrl = picture('filteredList')

const MOST_BOOKED = {
  test: { title: 'Most Booked Tests', description: 'Your most booked tests will show up here' },
  checkup: { title: 'Most Booked Checkups', description: 'Your most booked checkups will show up here' },
}

export const mostBooked = (
  type: CatalogueType,
  place: Place,
  recommendationText = 'Recommended for you',
): BuiltInSection => ({
  ...place,
  key: 'MostBooked',
  enable: true,
  data: { type, ...MOST_BOOKED[type], recommendationText, bannerUrl },
})

const PREVIOUSLY_BOOKED = {
  all: 'Previously Booked',
  test: 'Previously Booked Tests',
  checkup: 'Previously Booked Checkups',
}

export const previouslyBooked = (
  productType: keyof typeof PREVIOUSLY_BOOKED,
  place: Place,
): BuiltInSection => ({
  ...place,
  key: 'PreviouslyBookedSection',
  enable: true,
  noBackGround: true,
  data: {
    productType,
    title: PREVIOUSLY_BOOKED[productType],
    description: 'Your previous orders will show up here',
    recommendationText: 'Your previous orders will show up here',
    bannerUrl,
  },
})

/** The tags of a group, as cards, as icons, or as chips above the products of the chosen one. */
export const tagSection = (
  key: 'MasonryGridSection' | 'IconGridSection' | 'ProductSectionWithFilters',
  place: Place,
  title: string,
  tagGroup: number,
): BuiltInSection => ({ ...place, key, enable: true, data: { title, tagGroup } })
