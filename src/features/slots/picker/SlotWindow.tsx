import { StyleSheet, View } from 'react-native'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { PickerTitle } from '@/features/slots/picker/PickerTitle'
import { AfternoonSign, EveningSign, MorningSign } from '@/features/slots/picker/pictures/pickerSigns'
import { CHIP_WIDTH, chipShape, SlotTime } from '@/features/slots/picker/SlotTime'
import type { DayPart } from '@/features/slots/slotGroups'
import type { SlotOperations } from '@/features/slots/state/slotState'
import { system } from '@/platform/device/system'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

type SlotWindowProps = Pick<SlotOperations, 'selectSlot'> & {
  slotTimeKey: DayPart
  slotTimeValue: SchedulerSlot[]
  /** The collection's chosen slot. */
  slotDateTime?: SchedulerSlot
  collectionNumber: number
  chipWidth?: number
}

const BORDER = 1
/** The free room at each end of a row of chips, and the smallest gap between two chips. */
const CHIP_MARGIN = H(10)
const CHIP_GAP = H(6)

/** The width of a chip if this many stand in each row of a box. */
export const chipWidthFor = (count: number, boxWidth: number) =>
  (boxWidth - 2 * (CHIP_MARGIN + BORDER) - (count - 1) * CHIP_GAP) / count

/** Views without height after the chips. They keep the chips of a short last line in their columns. */
const FILLERS = [0, 1, 2, 3, 4]

/** On a narrow phone with larger text, chips may be a little narrower, if three then fit in a row. */
const USUAL_WIDTH = Math.min(
  CHIP_WIDTH,
  Math.max(0.9 * CHIP_WIDTH, chipWidthFor(3, system.windowSize().width - 2 * H(16))),
)

const SIGNS = { Morning: MorningSign, Afternoon: AfternoonSign, Evening: EveningSign }

/** The slots of one part of the day. */
export function SlotWindow(props: SlotWindowProps) {
  const { slotTimeKey, slotTimeValue, slotDateTime, chipWidth = USUAL_WIDTH, ...shared } = props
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

/** Holds the place of a `SlotWindow`: its title and a row of times. */
export const SlotWindowPlaceholder = () => (
  <View style={styles.box}>
    <View style={styles.title}>
      <Shimmer style={styles.titlePlace} />
    </View>
    <View style={styles.chips}>
      {[0, 1, 2].map(index => (
        <Shimmer key={index} style={[chipShape, { width: USUAL_WIDTH }]} />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: {
    paddingTop: H(12),
    paddingBottom: H(8),
    borderWidth: BORDER,
    borderColor: Colors.grey10,
    borderRadius: H(16),
    backgroundColor: Colors.snow,
  },
  title: { marginHorizontal: H(14), marginBottom: H(6) },
  titlePlace: { width: H(104), height: H(22), borderRadius: H(11) },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    columnGap: CHIP_GAP,
    paddingHorizontal: CHIP_GAP,
  },
})
