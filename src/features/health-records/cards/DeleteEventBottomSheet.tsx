/*
 * Asks for confirmation before a record is deleted. The caller holds the ref and opens the sheet
 * through it; Cancel closes it through the same ref.
 */
import type { RefObject } from 'react'
import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetQuestion } from '@/ui/sheets/SheetQuestion'

type DeleteEventBottomSheetProps = {
  deleteSheetRef: RefObject<SheetMethods | null>
  /**
   * Runs on "Yes, Delete". The sheet isn't closed here afterwards, so the caller has to do that.
   */
  onDelete: () => void
  /**
   * Passed to the sheet itself. Cancel doesn't call it directly, it only asks the sheet to close.
   */
  onClose: () => void
}

export const DeleteEventBottomSheet = ({
  deleteSheetRef,
  onDelete,
  onClose,
}: DeleteEventBottomSheetProps) => (
  <AppBottomSheet
    ref={deleteSheetRef}
    modal
    accessibilityLabel="Delete this record?"
    handleIndicatorStyle={styles.handle}
    onClose={onClose}
  >
    <SheetQuestion
      question="Are you sure?"
      yes="Yes, Delete"
      onYes={onDelete}
      onCancel={() => deleteSheetRef.current?.close()}
    />
  </AppBottomSheet>
)

const styles = StyleSheet.create({ handle: { backgroundColor: Colors.grey20 } })
