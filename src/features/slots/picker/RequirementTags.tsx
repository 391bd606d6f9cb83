import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { useAppSelector } from '@/core/store/state'
import { getCollectionTagsBasedOnCollection } from '@/features/cart/patients/collectionSelectors'
import { CollectionTag } from '@/features/slots/collections/CollectionTag'

type RequirementTagsProps = Pick<SlotPageConfig, 'fastingMessage'> & { collectionNumber: number }

/** What a collection asks of its patients. */
export function RequirementTags({ collectionNumber, fastingMessage }: RequirementTagsProps) {
  const { message, variable } = fastingMessage ?? {}
  const fasting = message ? { message, variable } : undefined
  const tags = useAppSelector(getCollectionTagsBasedOnCollection(collectionNumber, fasting))
  return tags.map((tag, index) => <CollectionTag key={index} {...tag} type="Medium" block />)
}
