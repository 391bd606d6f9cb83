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
  chipWidth?: number
}

/** They have no height, and keep the chips of a last, short line in their columns. */
const FILLERS = [0, 1, 2, 3, 4]

const SIGNS = { Morning: MorningSign, Afternoon: AfternoonSign, Evening: EveningSign }

/** The slots of one part of the day. */
export function SlotWindow(props: SlotWindowProps) {
  const { slotTimeKey, slotTimeValue, slotDateTime, chipWidth = CHIP_WIDTH, ...shared } = props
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
            width={chipWidth}
            slot={slot}
            isChosen={slot.slot_datetime === slotDateTime?.slot_datetime}
          />
        ))}
        {FILLERS.map(index => (
          <View key={index} style={{ width: chipWidth }} />
        ))}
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
})
