/*
 * Looks up a product's marks in the search's settings and passes on those that are enabled.
 */
import type { RecordId } from '@/core/api/customerRecords'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { useSearchPageConfig } from '@/features/catalogue/results/useSearchPageConfig'

export type ResultTag = { text?: string }

/** The marks that are switched on for a product. */
export function useResultTags(
  type: ProductType,
  publicId?: RecordId,
): Record<'popular' | 'recommended', ResultTag | undefined> {
  // The key joins type and id, as in 'test_21'. Without an entry, the empty object leaves both
  // marks undefined.
  const { popular, recommended } = useSearchPageConfig().searchPageConfig.tags?.[`${type}_${publicId}`] ?? {}
  return {
    popular: popular?.enable ? popular : undefined,
    recommended: recommended?.enable ? recommended : undefined,
  }
}
