/*
 * Draws the day and time picker of one collection, in one of two layouts. A lone collection gets
 * the open picker and nothing else. One of several gets a heading and a timeline too, and while it
 * is closed it shrinks to a row with its chosen slot, or to the dimmed heading if it has none.
 * Nothing is kept in state here: the collection, the instant slot and the number of the open
 * collection come in as props, and presses go out through the handlers, whose changes come back as
 * new props.
 */
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { CollectionHeading, collectionName } from '@/features/slots/collections/CollectionHeading'
import { ChosenSlotRow } from '@/features/slots/picker/ChosenSlotRow'
import { DaySlots, DaySlotsPlaceholder, type DaySlotsProps } from '@/features/slots/picker/DaySlots'
import { InstantSlotButton, type InstantSlotButtonProps } from '@/features/slots/picker/InstantSlotButton'
import { PickerTitle } from '@/features/slots/picker/PickerTitle'
import { ClockSign } from '@/features/slots/picker/pictures/pickerSigns'
import { RequirementTags } from '@/features/slots/picker/RequirementTags'
import { SlotDatesView } from '@/features/slots/picker/SlotDatesView'
import { SlotsTimeline } from '@/features/slots/picker/SlotsTimeline'
import type { SlotOperations } from '@/features/slots/state/slotState'
import { Icon } from '@/ui/basics/Icon'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'

/**
 * `isAwaited` is left out because `OpenPicker` derives it from `isScreenLoading`; a caller can't
 * set the two apart.
 */
export type SlotSelectionViewProps = DaySlotsProps &
  Omit<InstantSlotButtonProps, 'isAwaited'> &
  Pick<SlotOperations, 'handleChangeDate' | 'handleOpenCollection'> & {
    noOfCollections: number
    /** The number of the open collection. When all have their slot, it is one higher than the last. */
    openedCollection: number
    isScreenLoading: boolean
    /**
     * Passed on as `isFixed` to the chosen rows of the collections after the first.
     */
    isAutomaticSlotSelection: boolean
    remoteConfigurations?: SlotPageConfig
    showCollectionDetails: (collectionNumber: number) => void
    /** The view around the times, while they are shown. */
    timesRef?: Ref<View>
  }

/** The picker for day and time. If there are several collections, each has its place on a timeline, and one is open. */
export function SlotSelectionView(props: SlotSelectionViewProps) {
  const { collection, collectionNumber, noOfCollections, openedCollection, instantSlot } = props
  const { isAutomaticSlotSelection, handleOpenCollection, showCollectionDetails } = props
  // A count of 0 takes this way too. `openedCollection` isn't looked at here, so a lone collection
  // stays open even after it has its slot.
  if (noOfCollections <= 1)
    return (
      <View style={styles.alone}>
        <OpenPicker {...props} />
      </View>
    )

  const isFirst = collectionNumber === 1
  // Once three collections have their slots, `openedCollection` is 4. No number equals it, so all
  // three are closed and their timelines are filled.
  const isOpen = openedCollection === collectionNumber
  // The instant slot belongs to the first collection alone, and there it goes before the
  // collection's own slot. Collection 2 shows its `selectedSlot` even while
  // `instantSlot.isSelected` is true.
  const slot = isFirst && instantSlot.isSelected ? instantSlot.slot : collection.selectedSlot
  return (
    <View style={styles.onTimeline}>
      <View style={[styles.heading, !slot && !isOpen && styles.dimmed]}>
        <CollectionHeading number={collectionNumber} fontSize={H(14)} />
        <Icon
          textPrefix
          accessibilityLabel="View Details"
          subject={collectionName(collectionNumber)}
          iconText="View Details"
          iconTextStyle={styles.link}
          icon={<ChevronRight size={H(16)} color={Colors.green140} />}
          onPress={() => showCollectionDetails(collectionNumber)}
        />
      </View>
      {isOpen && <OpenPicker {...props} />}
      {!isOpen && slot && (
        <ChosenSlotRow
          slot={slot}
          isFixed={isAutomaticSlotSelection && !isFirst}
          onPress={() => handleOpenCollection(collectionNumber)}
        />
      )}
      <SlotsTimeline
        isCurrentCollectionConfirmed={openedCollection > collectionNumber}
        isOpenCollection={isOpen}
        showTimeline={collectionNumber < noOfCollections}
      />
    </View>
  )
}

/**
 * `timesRef` is taken out of the props and put on the view around the times. While the placeholder
 * stands there, that view isn't mounted and the ref has nothing to point to.
 */
function OpenPicker({ timesRef, ...props }: SlotSelectionViewProps) {
  const { collection, collectionNumber, noOfCollections, isScreenLoading, remoteConfigurations } = props
  // There are two kinds of waiting. `isScreenLoading` holds back the whole picker, but a
  // collection that loads only a newly picked day replaces just the tags and times, so the strip
  // of days doesn't turn into a placeholder under the customer's finger.
  const isBusy = isScreenLoading || collection.status === 'loading'
  const isMultiple = noOfCollections > 1
  // Made once for two possible places: above the days on a timeline, and below the title of the
  // times for a lone collection.
  const tags = (
    <RequirementTags
      collectionNumber={collectionNumber}
      fastingMessage={remoteConfigurations?.fastingMessage}
      isLoading={isBusy}
    />
  )
  return (
    <>
      {isMultiple && tags}
      <SlotDatesView
        selectableDays={collection.selectableDays}
        selectedDayIndex={collection.selectedDateIndex}
        handleChangeDate={props.handleChangeDate}
        isLoading={isScreenLoading}
        collectionNumber={collectionNumber}
      />
      <PickerTitle sign={ClockSign} title="Select preferred time / slot" />
      {!isMultiple && tags}
      <InstantSlotButton
        instantSlot={props.instantSlot}
        isInstantSlotEnabled={props.isInstantSlotEnabled}
        selectInstantSlot={props.selectInstantSlot}
        isAwaited={isScreenLoading}
      />
      {isBusy ? (
        <DaySlotsPlaceholder />
      ) : (
        <View ref={timesRef} collapsable={false} style={styles.times}>
          <DaySlots
            collection={collection}
            collectionNumber={collectionNumber}
            selectSlot={props.selectSlot}
            tryAgain={props.tryAgain}
            handleSupport={props.handleSupport}
          />
        </View>
      )}
    </>
  )
}

/**
 * `SlotsTimeline` places its line and pin absolutely within `onTimeline`. The left padding keeps
 * the content clear of them, the left margin leaves room for the pin, which sticks out by H(5),
 * and the line runs on through the bottom padding to the next pin.
 */
const styles = StyleSheet.create({
  alone: { gap: H(12), marginHorizontal: H(16) },
  onTimeline: { gap: H(12), marginLeft: H(16), marginRight: H(16), paddingLeft: H(16), paddingBottom: H(28) },
  times: { gap: H(12) },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  dimmed: { opacity: 0.4 },
  link: { color: Colors.green140, fontFamily: Fonts.montserratSemiBold, fontSize: H(12) },
})
