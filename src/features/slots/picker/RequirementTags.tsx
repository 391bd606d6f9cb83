/*
 * Shows a collection's tags from the store, or a shimmer of the same height while loading. The
 * tags report their height when they are laid out, and the state keeps it while the component
 * stays mounted, so a later shimmer takes that height. Before the first layout, the height is
 * estimated from the number of tags.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { useAppSelector } from '@/core/store/state'
import { getCollectionTagsBasedOnCollection } from '@/features/cart/patients/collectionSelectors'
import { CollectionTag } from '@/features/slots/collections/CollectionTag'
import { system } from '@/platform/device/system'
import { Shimmer } from '@/ui/basics/Shimmer'
import { H } from '@/ui/scale'

type RequirementTagsProps = Pick<SlotPageConfig, 'fastingMessage'> & {
  collectionNumber: number
  /** Keeps the tags' room meanwhile, so that nothing below them moves. */
  isLoading: boolean
}

const GAP = H(12)
/** The height of a tag with one line, as most have. */
const USUAL_HEIGHT = H(18) * Math.max(system.fontScale, 1) + 2 * H(10)

/** A collection's conditions for its patients. */
export function RequirementTags({ collectionNumber, fastingMessage, isLoading }: RequirementTagsProps) {
  // A fasting message without text is dropped as a whole, so the selector never gets a variable
  // alone.
  const { message, variable } = fastingMessage ?? {}
  const fasting = message ? { message, variable } : undefined
  const tags = useAppSelector(getCollectionTagsBasedOnCollection(collectionNumber, fasting))
  const [drawnHeight, setDrawnHeight] = useState<number>()
  if (tags.length === 0) return null
  if (isLoading) {
    // Each tag counts one line and one gap, less the gap after the last: three tags give 3 *
    // USUAL_HEIGHT + 2 * GAP.
    const height = drawnHeight ?? tags.length * (USUAL_HEIGHT + GAP) - GAP
    return <Shimmer style={[styles.place, { height }]} />
  }
  return (
    <View style={styles.tags} onLayout={({ nativeEvent }) => setDrawnHeight(nativeEvent.layout.height)}>
      {tags.map((tag, index) => (
        <CollectionTag key={index} {...tag} type="Medium" block />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ tags: { gap: GAP }, place: { borderRadius: H(12) } })
