/*
 * Draws one day as a radio card, or as a shimmer with the same card style while loading. The strip
 * computes its scroll offsets from CARD_PITCH, so a card's width and margin must be changed in the
 * constants, not in the style alone.
 */
import { StyleSheet } from 'react-native'
import type { SelectableDay } from '@/features/cart/funnelChoices'
import { choiceLook, ChosenBadge } from '@/features/slots/picker/choiceLook'
import type { SlotOperations } from '@/features/slots/state/slotState'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SlotDateProps = Pick<SlotOperations, 'handleChangeDate'> & {
  day: SelectableDay
  index: number
  isSelected: boolean
  isLoading: boolean
  collectionNumber: number
}

/** The card grows with the system's text, so that "Wednesday" stays whole. */
const CARD_WIDTH = H(74) * Math.max(system.fontScale, 1)
export const CARD_MARGIN = H(6)
/** From one card's edge to the next one's. */
export const CARD_PITCH = CARD_WIDTH + 2 * CARD_MARGIN

/**
 * The texts and CARD_HEIGHT share these line heights, so the place-holder follows when one
 * changes. If H leaves numbers as they are, a font scale of 1 gives 58 + 14 = 72, and the minimum
 * of 80 wins. A scale of 1.5 gives 87 + 14 = 101.
 */
const LINES = { month: H(16), date: H(26), weekday: H(16) }
const PADDING = H(6)
/** The place-holder of a day is as high as its larger text will be. */
const CARD_HEIGHT = Math.max(
  H(80),
  (LINES.month + LINES.date + LINES.weekday) * system.fontScale + 2 * (PADDING + 1),
)

/** One day of the strip. */
export function SlotDate({
  day,
  index,
  isSelected,
  isLoading,
  collectionNumber,
  handleChangeDate,
}: SlotDateProps) {
  // This returns before the label is read and without a press handler, so a dummy day is enough
  // while loading.
  if (isLoading) return <Shimmer style={styles.card} />
  const { month, date, day: weekday } = day.label
  const { ground, ink: color } = choiceLook(isSelected)
  // The press hands over the position in the strip, not the date, so index must match the caller's
  // list of days.
  return (
    <BasePressable
      accessibilityRole="radio"
      accessibilityLabel={`${weekday} ${date} ${month}`}
      aria-checked={isSelected}
      onPress={() => handleChangeDate(collectionNumber, index)}
      customStyle={[styles.card, ground]}
    >
      <Text style={{ ...styles.month, color }}>{month}</Text>
      <Text style={{ ...styles.date, color }}>{date}</Text>
      <Text numberOfLines={1} style={{ ...styles.weekday, color }}>
        {weekday}
      </Text>
      {isSelected && <ChosenBadge top={-H(5)} right={-H(5)} />}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    minHeight: CARD_HEIGHT,
    marginHorizontal: CARD_MARGIN,
    paddingVertical: PADDING,
    borderRadius: H(18),
  },
  month: { fontFamily: Fonts.montserratSemiBold, fontSize: H(11), lineHeight: LINES.month },
  date: { fontFamily: Fonts.montserratBold, fontSize: H(20), lineHeight: LINES.date },
  weekday: { fontFamily: Fonts.montserratMedium, fontSize: H(10), lineHeight: LINES.weekday },
})
