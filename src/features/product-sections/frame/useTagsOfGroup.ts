import { skipToken } from '@reduxjs/toolkit/query'
import { useGetTagsInTagGroupQuery } from '@/core/api/testsCheckupsTaggingApi'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useRetryWhenNear, useWhileNear } from '@/features/product-sections/frame/nearQuery'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { useIsNear } from '@/features/product-sections/frame/useIsNear'

/**
 * The tags of a section's group, loaded when the section is near. undefined until they come, null if they can't be
 * loaded.
 */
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
