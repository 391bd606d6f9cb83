/*
 * Draws a radio card for the instant slot, a shimmer in its place, or nothing. A disabled instant
 * slot leaves nothing at all, and only after that do loading and availability decide between
 * shimmer and card. HEIGHT ties these two together: it is the shimmer's height and the card's
 * least height.
 */
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import { InstantSign } from '@/features/slots/picker/pictures/pickerSigns'
import type { SlotOperations, SlotState } from '@/features/slots/state/slotState'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RoundCheckOff, RoundCheckOn } from '@/ui/pictures/checks'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export type InstantSlotButtonProps = Pick<SlotState, 'instantSlot' | 'isInstantSlotEnabled'> &
  Pick<SlotOperations, 'selectInstantSlot'> & {
    /** Keeps the card's room free until the slots are there, so that the card moves nothing when it comes. */
    isAwaited: boolean
  }

/**
 * Offers a visit as soon as somebody can be there. Once chosen, it can't be unticked: only another slot replaces it.
 */
export function InstantSlotButton({
  instantSlot,
  isInstantSlotEnabled,
  selectInstantSlot,
  isAwaited,
}: InstantSlotButtonProps) {
  const { isLoading, isAvailable, isSelected, durationInMins } = instantSlot
  if (!isInstantSlotEnabled) return null
  // An offer that is loading or not available leaves a shimmer only while isAwaited is true.
  // Otherwise the result is false, which React draws as nothing.
  if (isLoading || !isAvailable) return isAwaited && <Shimmer style={styles.place} />
  const unit = pluralize('min', durationInMins)
  const promise = `Medic will arrive at your location in ${durationInMins} ${unit}.`
  const Check = isSelected ? RoundCheckOn : RoundCheckOff
  // The label reads the promise out once, although the minutes stand in both the badge and the
  // sentence. The arrow function keeps the press event out of selectInstantSlot's arguments.
  return (
    <BasePressable
      accessibilityRole="radio"
      accessibilityLabel={`INSTANT. ${promise}`}
      aria-checked={isSelected}
      onPress={() => selectInstantSlot()}
      customStyle={[styles.card, isSelected && styles.chosenCard]}
    >
      <View style={styles.header}>
        <InstantSign size={H(22)} />
        <Text style={styles.title}>INSTANT</Text>
        <Check size={H(28)} />
      </View>
      <View style={styles.body}>
        <View style={styles.badge}>
          <Text style={styles.minutes}>{durationInMins}</Text>
          <Text style={styles.unit}>{unit}</Text>
        </View>
        <Text style={styles.promise}>{promise}</Text>
      </View>
    </BasePressable>
  )
}

/** The promise has up to three lines. */
const PROMISE_LINE = H(20)
/**
 * H(62) covers the rest of the card: paddings of 10 and 14, the check's 28, the gap of 8 and 2 for
 * the borders. Only the promise's part grows with the font scale, which is read once, when the
 * module loads. If H leaves numbers as they are, a scale of 1.5 gives 62 + 3 * 20 * 1.5 = 152, and
 * a scale below 1 still gives 122.
 */
const HEIGHT = H(62) + 3 * PROMISE_LINE * Math.max(system.fontScale, 1)

const styles = StyleSheet.create({
  place: { height: HEIGHT, borderRadius: H(16) },
  card: {
    minHeight: HEIGHT,
    gap: H(8),
    padding: H(14),
    paddingTop: H(10),
    paddingRight: H(10),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: H(16),
    backgroundColor: Colors.snow,
  },
  chosenCard: { borderColor: Colors.green100 },
  header: { flexDirection: 'row', alignItems: 'center', gap: H(8) },
  title: {
    flex: 1,
    fontFamily: Fonts.montserratBold,
    fontSize: H(14),
    lineHeight: H(20),
    letterSpacing: 0.5,
  },
  body: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: H(14) },
  badge: {
    minWidth: H(56),
    alignItems: 'center',
    padding: H(8),
    borderRadius: H(12),
    backgroundColor: Colors.deepGreen140,
  },
  minutes: { color: Colors.white, fontFamily: Fonts.montserratBold, fontSize: H(20), lineHeight: H(24) },
  unit: { color: Colors.white, fontSize: H(11), lineHeight: H(14) },
  promise: { flexShrink: 1, maxWidth: '60%', fontSize: H(13), lineHeight: PROMISE_LINE },
})
