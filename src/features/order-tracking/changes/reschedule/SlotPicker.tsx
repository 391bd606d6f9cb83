/*
 * Lays out the days, the times of the selected day and the owner's buttons, one below the other.
 * All data and actions come from `services`, which the parent creates; this code keeps no state
 * and passes each choice back. A day goes through `changeDay`, which reports it first, and a time
 * goes through `Times`, which also decides between loading, failure, an empty day and the slots.
 */
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { fastingMessage } from '@/core/config/documents/selectSlotsPageConfig'
import { RouteNames } from '@/core/navigation/routeNames'
import type { useBookSlotServices } from '@/features/order-tracking/changes/reschedule/useBookSlotServices'
import { SheetPage } from '@/features/order-tracking/TrackerSheet'
import { CollectionTag } from '@/features/slots/collections/CollectionTag'
import { PickerTitle } from '@/features/slots/picker/PickerTitle'
import { ClockSign } from '@/features/slots/picker/pictures/pickerSigns'
import { SlotDatesView } from '@/features/slots/picker/SlotDatesView'
import { chipWidthFor, SlotWindow } from '@/features/slots/picker/SlotWindow'
import { SlotGone } from '@/features/slots/pictures/SlotGone'
import { DAY_PARTS } from '@/features/slots/slotGroups'
import { SlotsFailed } from '@/features/slots/SlotsFailed'
import { system } from '@/platform/device/system'
import { Loader } from '@/ui/basics/Loader'
import { PageMessage } from '@/ui/basics/PageMessage'
import { AppError } from '@/ui/inputs/AppError'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'
import { SheetScrollView } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'

type SlotPickerProps = {
  services: ReturnType<typeof useBookSlotServices>
  heading: string
  headerTextWidth?: number
  isFastingRequired?: boolean
  /** The buttons at the lower edge. */
  children?: ReactNode
}

/**
 * Shared by the styles and by `useChipWidth`, which has to subtract the same margins that the
 * styles add.
 */
const MARGIN = H(16)

/** An order is moved with all its patients at once. */
const ONLY_COLLECTION = 1

/** Days and times for another collection. */
export function SlotPicker(props: SlotPickerProps) {
  // The 300 applies when no width is given; the heading then stays on one line and is cut at that
  // width.
  const { services, heading, headerTextWidth: maxWidth = 300, isFastingRequired, children } = props
  const { selectableDays, selectedDayIndex, changeSelectedDay, closeModal } = services

  // The shared day view also names the collection, which is ignored because there is just one
  // here.
  function changeDay(_collection: number, index: number) {
    // An index without a day yields an empty label, so the report carries undefined values and
    // doesn't throw.
    const { day, month, date } = selectableDays[index]?.label ?? {}
    MixpanelInstanceEvent('selected Date', {
      selected_month: month,
      selected_date: date,
      selected_day: day,
    })
    // The days stay in place meanwhile, since SlotDatesView is told that nothing loads; the
    // waiting shows among the times below.
    changeSelectedDay(index)
  }

  return (
    <SheetPage
      shareOfWindow={2.6 / 3}
      onBack={closeModal}
      header={
        <Heading numberOfLines={1} maxFontSizeMultiplier={1.25} style={[styles.heading, { maxWidth }]}>
          {heading}
        </Heading>
      }
    >
      <View style={styles.days}>
        <SlotDatesView
          title="Select Day"
          from={RouteNames.ORDER_TRACKER}
          isCentred
          selectableDays={selectableDays}
          selectedDayIndex={selectedDayIndex}
          handleChangeDate={changeDay}
          isLoading={false}
          collectionNumber={ONLY_COLLECTION}
        />
        <PickerTitle sign={ClockSign} title="Select preferred time slot" />
      </View>
      <SheetScrollView style={styles.times} contentContainerStyle={styles.timesContent}>
        {isFastingRequired && <CollectionTag {...fastingMessage} type="Medium" block />}
        <Times services={services} />
      </SheetScrollView>
      {children && <View style={styles.buttons}>{children}</View>}
    </SheetPage>
  )
}

/**
 * The order of the checks matters. Loading comes first; a failure comes before the empty day, as
 * it may leave no slots either and would otherwise read 'No slots available' without a way to try
 * again.
 */
function Times({ services }: Pick<SlotPickerProps, 'services'>) {
  const { isLoading, areSlotsAvailable, slots, selectedSlot, formError, handleSlotSelection } = services
  // A hook, so it has to run before the early returns below and in the same order at each render.
  const chipWidth = useChipWidth()
  // SlotWindow passes the collection first, while `handleSlotSelection` takes the slot alone.
  const selectSlot = (_collection: number, slot: SchedulerSlot) => handleSlotSelection(slot)
  if (isLoading) return <Loader style={styles.loader} />
  if (services.hasFailed) return <SlotsFailed onTryAgain={services.tryAgain} />
  // Here the request has succeeded and the day is really without slots, so the text points to
  // another day and offers no second try.
  if (!areSlotsAvailable)
    return (
      <PageMessage
        picture={<SlotGone width={H(130)} />}
        title="No slots available"
        text="Please check slots for next available day"
      />
    )
  return (
    <>
      {DAY_PARTS.map(part => (
        <SlotWindow
          key={part}
          slotTimeKey={part}
          slotTimeValue={slots[part]}
          slotDateTime={selectedSlot}
          selectSlot={selectSlot}
          collectionNumber={ONLY_COLLECTION}
          chipWidth={chipWidth}
        />
      ))}
      <AppError error={formError} />
    </>
  )
}

/** On phones four stand in a row, unless the text is larger than usual. */
function useChipWidth() {
  const { width } = useWindowDimensions()
  // Larger text may not fit a fixed width, so no width is given to the chips.
  if (system.fontScale > 1) return undefined
  // Windows wider than 500 get chips of 90. In a window of 390 with margins of 16, four chips
  // share 390 - 32 = 358.
  return width > 500 ? 90 : chipWidthFor(4, width - 2 * MARGIN)
}

/**
 * `times` takes the height that the days and the buttons leave. `timesContent` grows to fill it,
 * which gives the loader's `flex: 1` room to spread into.
 */
const styles = StyleSheet.create({
  heading: { flexShrink: 1, fontSize: H(16), lineHeight: H(24) },
  days: { gap: H(8), paddingHorizontal: MARGIN, paddingBottom: V(12) },
  times: { flex: 1, borderTopWidth: 1, borderTopColor: Colors.grey10 },
  timesContent: { flexGrow: 1, gap: V(12), paddingHorizontal: MARGIN, paddingVertical: V(12) },
  loader: { flex: 1, height: 'auto' },
  buttons: {
    paddingHorizontal: MARGIN,
    paddingVertical: V(12),
    borderTopWidth: 1,
    borderTopColor: Colors.grey10,
  },
})
