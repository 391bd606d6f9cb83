import { skipToken } from '@reduxjs/toolkit/query'
import { DEFAULT_CITY_CODE } from '@/core/appConstants'
import { useGetTagsInTagGroupQuery } from '@/features/catalogue/testsCheckupsTaggingApi'
import type { SectionProps } from '@/features/home/sections/sectionProps'
import { useIsNear } from '@/features/home/sections/useIsNear'
import { useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'

/** The tags of a section's group, asked for once it is near: undefined until they come, null when they won't. */
export function useTagsOfGroup({ data: section, cityCode, index, ref }: SectionProps, limit: number) {
  const group = section.data?.tagGroup
  const isNear = useIsNear(ref, index)
  const query = useGetTagsInTagGroupQuery(
    useWhileNear(isNear, group ? [group, cityCode ?? DEFAULT_CITY_CODE, limit, 0] : skipToken),
  )
  useRetryWhenNear(isNear, query)
  const tags = !group || query.error ? null : query.data && (query.data.tags ?? null)
  return { tags, isNear }
}
