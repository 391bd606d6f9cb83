/*
 * Draws one pressable row with the time of a chosen slot between a calendar sign and a pencil.
 * isFixed switches three things together: the press, the accessibility hint and the pencil's
 * colour.
 */
import { StyleSheet, View } from 'react-native'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import { CalendarSign } from '@/features/slots/picker/pictures/pickerSigns'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pencil } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ChosenSlotRowProps = { slot: SchedulerSlot; isFixed: boolean; onPress: () => void }

/** The chosen slot of a closed collection. A press opens the collection again. */
export function ChosenSlotRow({ slot, isFixed, onPress }: ChosenSlotRowProps) {
  // A fixed row stays visible but takes no press, so onPress isn't called. The hint goes too,
  // because a press would change nothing.
  return (
    <BasePressable
      noFeedback
      disabled={isFixed}
      accessibilityHint={isFixed ? undefined : 'Changes this slot'}
      onPress={onPress}
      customStyle={styles.row}
    >
      <View style={styles.box}>
        <CalendarSign size={H(20)} />
      </View>
      <Text style={styles.summary}>{formatTimeToIST(slot.slot_datetime, 'hh:mm A  |  MMM DD, YYYY')}</Text>
      <View style={[styles.box, styles.round]}>
        <Pencil size={H(16)} color={isFixed ? Colors.grey20 : Colors.green120} />
      </View>
    </BasePressable>
  )
}

/**
 * `round` comes after `box` in the pencil's style array, so its radius of H(16), half of the box's
 * side, replaces H(8) and makes a circle. The summary's flex takes the width that is left and
 * keeps the pencil at the end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    padding: H(10),
    borderRadius: H(14),
    backgroundColor: Colors.green10,
  },
  box: {
    width: H(32),
    height: H(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: H(8),
    backgroundColor: Colors.white,
  },
  round: { borderRadius: H(16) },
  summary: { flex: 1, fontFamily: Fonts.montserratBold, fontSize: H(13), lineHeight: H(20) },
})
