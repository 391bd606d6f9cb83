/*
 * Draws one time as a radio button and sets the measures that `SlotWindow` shares for its rows and
 * placeholders. A press hands the slot and its collection's number to `selectSlot`; a press on the
 * chosen time does nothing.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import { choiceLook, ChosenBadge } from '@/features/slots/picker/choiceLook'
import type { SlotOperations } from '@/features/slots/state/slotState'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * `memo` compares these props by identity. A new `selectSlot` function or fresh slot objects on
 * each render would make the whole list draw again.
 */
type SlotTimeProps = Pick<SlotOperations, 'selectSlot'> & {
  slot: SchedulerSlot
  isChosen: boolean
  collectionNumber: number
  width?: number
}

/**
 * Grows with the system's text size but doesn't shrink with it: a scale of 1.5 gives one and a
 * half times H(84), and 0.85 still gives H(84). It is worked out once, when the module loads.
 */
export const CHIP_WIDTH = H(84) * Math.max(system.fontScale, 1)
/**
 * The height stays at 38 or more, even on screens where H(38) comes out smaller.
 */
export const chipShape = { minHeight: Math.max(H(38), 38), marginVertical: H(6), borderRadius: H(38) }

/** One slot to choose. After a new choice only two slots are drawn again, not the whole list. */
export const SlotTime = memo(function SlotTime({
  slot,
  isChosen,
  collectionNumber,
  selectSlot,
  width = CHIP_WIDTH,
}: SlotTimeProps) {
  const { ground, ink: color } = choiceLook(isChosen)
  return (
    <BasePressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      noFeedback={isChosen}
      onPress={() => isChosen || selectSlot(collectionNumber, slot)}
      customStyle={[styles.chip, ground, { width }]}
    >
      <Text style={{ ...styles.time, color }}>{formatTimeToIST(slot.local_datetime, 'hh:mm A')}</Text>
      {isChosen && <ChosenBadge top={-H(14)} right={-H(8)} />}
    </BasePressable>
  )
})

const styles = StyleSheet.create({
  chip: chipShape,
  time: { fontFamily: Fonts.montserratSemiBold, fontSize: H(12), lineHeight: H(18) },
})
