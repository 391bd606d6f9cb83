import { StyleSheet, View } from 'react-native'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { PickerTitle } from '@/features/slots/picker/PickerTitle'
import { AfternoonSign, EveningSign, MorningSign } from '@/features/slots/picker/pictures/pickerSigns'
import { CHIP_WIDTH, SlotTime } from '@/features/slots/picker/SlotTime'
import type { DayPart } from '@/features/slots/slotGroups'
import type { SlotOperations } from '@/features/slots/state/slotState'
import { Colors } from '@/ui/kit/colors'
import { moderateHorizontalScale as H } from '@/ui/scale'

type SlotWindowProps = Pick<SlotOperations, 'selectSlot'> & {
  slotTimeKey: DayPart
  slotTimeValue: SchedulerSlot[]
  /** The collection's chosen slot. */
  slotDateTime?: SchedulerSlot
  collectionNumber: number
}

const SIGNS = { Morning: MorningSign, Afternoon: AfternoonSign, Evening: EveningSign }

/** The slots of one part of the day. */
export function SlotWindow({ slotTimeKey, slotTimeValue, slotDateTime, ...shared }: SlotWindowProps) {
  if (slotTimeValue.length === 0) return null
  return (
    <View style={styles.box}>
      <View style={styles.title}>
        <PickerTitle sign={SIGNS[slotTimeKey]} title={slotTimeKey} />
      </View>
      <View role="radiogroup" aria-label={slotTimeKey} style={styles.chips}>
        {slotTimeValue.map(slot => (
          <SlotTime
            key={slot.slot_datetime}
            {...shared}
            slot={slot}
            isChosen={slot.slot_datetime === slotDateTime?.slot_datetime}
          />
        ))}
        {FILLERS}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    paddingTop: H(12),
    paddingBottom: H(8),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: H(16),
    backgroundColor: Colors.snow,
  },
  title: { marginHorizontal: H(14), marginBottom: H(6) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', columnGap: H(8) },
  filler: { width: CHIP_WIDTH },
})

/** They have no height, and keep the chips of a last, short line in their columns. */
const FILLERS = Array.from({ length: 5 }, (_, index) => <View key={index} style={styles.filler} />)
