/*
 * Draws the slot screen from one `selection` object: a loading outline, or the pickers with a
 * confirm bar and a details sheet. Data goes down as props, and choices go back up through the
 * callbacks of `selection`, so the chosen slots are never kept here. The local state concerns the
 * sheet alone: whether it is shown, and which collection it describes. Collections are counted
 * from 1, which leaves 0 free to mean all of them.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { CollectionDetailBottomSheet } from '@/features/slots/collections/CollectionDetailBottomSheet'
import { SlotSelectionView } from '@/features/slots/picker/SlotSelectionView'
import { SlotsScreenBottomSection } from '@/features/slots/SlotsScreenBottomSection'
import { SlotsTitle, SlotsTitlePlaceholder } from '@/features/slots/SlotsTitle'
import { UNLOADED } from '@/features/slots/state/slotState'
import type { SlotSelection } from '@/features/slots/state/useSlotSelection'
import { useOpenedInView } from '@/features/slots/useOpenedInView'
import { V } from '@/ui/scale'
import { useSheetHandle } from '@/ui/sheets/useSheetHandle'

type SlotChoiceProps = { selection: SlotSelection; handleSupport: () => void }

/** In place of a collection's number: the sheet shows all of them, and why there are several. */
const WHY = 0

/** A picker for each collection above the bar; while the screen loads, the outline of one. */
export function SlotChoice({ selection, handleSupport }: SlotChoiceProps) {
  const { isScreenLoading, collections, noOfCollections, currentCollection, slotPageConfig } = selection
  const { show, setShow, ref: sheetRef } = useSheetHandle()
  const [detailed, setDetailed] = useState(WHY)
  // These refs work only when attached below: to the scroll view, its content, the wrapper of the
  // current collection and the pickers' times.
  const { page, content, opened, times, onPageLayout } = useOpenedInView(currentCollection)

  // Both updates happen in one handler, so React renders them together and the sheet doesn't open
  // with the number of an earlier request.
  function showCollectionDetails(collectionNumber: number) {
    setDetailed(collectionNumber)
    setShow(true)
  }

  // Both branches below spread these props, so the outline and the loaded pickers get the same
  // handlers and settings.
  const picker = {
    isScreenLoading,
    remoteConfigurations: slotPageConfig,
    isAutomaticSlotSelection: selection.isAutomaticSlotSelection,
    isInstantSlotEnabled: selection.isInstantSlotEnabled,
    instantSlot: selection.instantSlot,
    selectSlot: selection.selectSlot,
    selectInstantSlot: selection.selectInstantSlot,
    handleChangeDate: selection.handleChangeDate,
    handleOpenCollection: selection.handleOpenCollection,
    tryAgain: selection.tryAgain,
    handleSupport,
    showCollectionDetails,
  }

  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render. The outline poses as collection 1 of 1, already opened, because the real number isn't
  // used until loading ends.
  if (isScreenLoading)
    return (
      <ScrollView key="loading" contentContainerStyle={styles.content}>
        <SlotsTitlePlaceholder />
        <SlotSelectionView
          {...picker}
          collection={UNLOADED}
          collectionNumber={1}
          noOfCollections={1}
          openedCollection={1}
        />
      </ScrollView>
    )
  // `index` starts at 0 and `currentCollection` at 1: when collection 2 is current, the wrapper
  // with index 1 gets the `opened` ref. `collapsable={false}` keeps Android from flattening that
  // wrapper away, which would leave the ref without a native view.
  return (
    <>
      <ScrollView ref={page} onLayout={onPageLayout}>
        <View ref={content} style={styles.content}>
          <SlotsTitle
            title={slotPageConfig.title}
            noOfCollections={noOfCollections}
            onSeeWhy={() => showCollectionDetails(WHY)}
          />
          {collections.map((collection, index) => (
            <View key={index} ref={index + 1 === currentCollection ? opened : undefined} collapsable={false}>
              <SlotSelectionView
                {...picker}
                timesRef={times}
                collection={collection}
                collectionNumber={index + 1}
                noOfCollections={noOfCollections}
                openedCollection={currentCollection}
              />
            </View>
          ))}
        </View>
      </ScrollView>
      <ConfirmBar selection={selection} />
      <CollectionDetailBottomSheet
        showCollectionDetails={show}
        setShow={setShow}
        collectionBottomSheetRef={sheetRef}
        collectionNumber={detailed}
        type={detailed === WHY ? 'why' : 'collection'}
        collectionReason={selection.collectionReason}
      />
    </>
  )
}

/**
 * Turns the selection into what the bar needs: an instant slot takes precedence over the slot of
 * the current collection.
 */
function ConfirmBar({ selection }: { selection: SlotSelection }) {
  const { selectedSlots, noOfCollections, currentCollection, instantSlot, slotPageConfig } = selection
  // Keeps the number within the collections there are: if the current one is 3 of 2, the bar still
  // speaks of 2 and reads the slot at index 1.
  const collectionNumber = Math.min(currentCollection, noOfCollections)
  // With slots for the first of two collections only, collection 1 offers "Select Next Slot". On
  // the last collection, or once each entry is filled, the label from the page's configuration
  // appears instead.
  const hasNext = currentCollection < noOfCollections && !selectedSlots.every(Boolean)
  return (
    <SlotsScreenBottomSection
      selectedSlot={
        instantSlot.isSelected ? instantSlot.slot : (selectedSlots[collectionNumber - 1] ?? undefined)
      }
      isInstant={instantSlot.isSelected}
      collectionNumber={collectionNumber}
      noOfCollections={noOfCollections}
      submitCTA={hasNext ? 'Select Next Slot' : slotPageConfig.submitCTA}
      isConfirmOrderLoadingForNewFlow={selection.isCTALoading}
      onConfirm={selection.confirmSlot}
    />
  )
}

const styles = StyleSheet.create({ content: { paddingBottom: V(24) } })
