import type { ByUserAndCity } from '@/core/config/documents/byUserAndCity'
import type { Switch } from '@/core/config/documents/switches'
import { ON } from '@/core/config/documents/switches'

type Tag = { enable: boolean; text: string }

export type SearchTags = {
  /** By "test_" or "checkup_" and the product's catalogue id. */
  tags: Record<string, { popular: Tag; recommended: Tag }>
}

export type SearchPageConfig = ByUserAndCity<SearchTags> & {
  /** The version in the search service's path. */
  searchVersion: string
  checkupComparision: Switch
}

export const searchPageConfig: SearchPageConfig = {
  searchVersion: 'v1',
  newUser: { default: { tags: {} } },
  oldUser: { default: { tags: {} } },
  checkupComparision: ON,
}
