/*
 * Asks whether a patient should really be removed, and passes the answer on. The caller owns the
 * ref, the selected patient and the removal itself; this component keeps only a copy of the last
 * patient, for the name in the question.
 */
import { useState, type RefObject } from 'react'
import { StyleSheet } from 'react-native'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { Colors } from '@/ui/kit/colors'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { RemoveOrKeep } from '@/ui/sheets/RemoveOrKeep'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type RemoveMemberBottomSheetProps = {
  ref: RefObject<SheetMethods | null>
  /**
   * May become undefined as soon as the caller has finished with the patient, even while the sheet
   * is still visible.
   */
  selectedPatient?: CartPatient
  /** This function must also close the sheet. */
  handleRemoveMember: () => void
  setShowRemoveMemberBottomSheet?: (isShown: boolean) => void
}

/** Asks before a person leaves the order. The caller opens the sheet. */
export function RemoveMemberBottomSheet({
  ref,
  selectedPatient,
  handleRemoveMember,
  setShowRemoveMemberBottomSheet,
}: RemoveMemberBottomSheetProps) {
  // The name stays while the sheet is closing.
  const [named, setNamed] = useState(selectedPatient)
  // Copies a newly selected patient during rendering, so the old name is never drawn for them. The
  // copy then equals the selection, which ends the extra render. An undefined selection is
  // skipped, and that is what keeps the last name.
  if (selectedPatient && selectedPatient !== named) setNamed(selectedPatient)
  // An empty name, or one of spaces only, becomes an empty string, and the question then says
  // `this member`.
  const name = named?.name?.trim()

  // Closes the sheet through the ref and also tells a caller that tracks visibility in its own
  // state. The callback is optional, so a caller may rely on the ref alone.
  function keep() {
    ref.current?.dismiss()
    setShowRemoveMemberBottomSheet?.(false)
  }

  return (
    <BottomSheetModalShell
      ref={ref}
      setShow={setShowRemoveMemberBottomSheet}
      name="removeMemberBottomSheet"
      accessibilityLabel="Remove member?"
      maxDynamicContentSize={undefined}
      backgroundStyle={styles.background}
    >
      <RemoveOrKeep
        title="Remove member?"
        question="Are you sure you want to remove {0} and tests associated with them from the order?"
        subject={name || 'this member'}
        onRemove={handleRemoveMember}
        onKeep={keep}
      />
    </BottomSheetModalShell>
  )
}

const styles = StyleSheet.create({ background: { backgroundColor: Colors.white } })
