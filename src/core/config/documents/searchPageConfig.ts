import { byUserAndCity } from '@/core/config/documents/byUserAndCity'
import { asSwitch, ON } from '@/core/config/documents/switches'
import { asBoolean, asMap, asRecord, asText, type Read } from '@/core/readers'

const asTag = asRecord({ enable: asBoolean, text: asText })

const asSearchTags = asRecord({
  /** By "test_" or "checkup_" and the product's catalogue id. */
  tags: asMap(asRecord({ popular: asTag, recommended: asTag })),
})

export const asSearchPageConfig = asRecord({
  /** The version in the search service's path. */
  searchVersion: asText,
  ...byUserAndCity(asSearchTags),
  checkupComparision: asSwitch,
})

type SearchPageConfig = Read<typeof asSearchPageConfig>

export const searchPageConfig = {
  searchVersion: 'v1',
  newUser: { default: { tags: {} } },
  oldUser: { default: { tags: {} } },
  checkupComparision: ON,
} satisfies SearchPageConfig
