/*
 * Lets the customer tick family members and delete them on the server. Ticks are kept as ids in
 * `selected`, and `ticks` is worked out from them and the listed members on each render; the
 * cards, the button and the request all use `ticks`. After the answer, the members are fetched
 * again whether or not the deletion worked. A success closes the sheet, while a failure leaves it
 * open with no ticks.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { deleteMembers } from '@/core/api/familyApi'
import { hasSucceeded } from '@/core/hasSucceeded'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch } from '@/core/store/state'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import { membersDeleted } from '@/core/user/userSlice'
import { MemberCardWithCheckBox } from '@/features/profile/family/MemberCardWithCheckBox'
import { MemberTickSheet } from '@/features/profile/family/MemberTickSheet'
import { showPlainToast } from '@/features/profile/family/showPlainToast'
import { ticksAmong } from '@/features/profile/family/ticks'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'
import { useOneAtATime } from '@/ui/useOneAtATime'

type DeleteProfileFLowProps = {
  bottomSheetModalRef: SheetRef
  /** The server's members. */
  customerRelations?: CustomerRelation[]
  /**
   * Members who are just being merged into another. They are not offered for deletion.
   */
  membersUnderMergeDel?: RecordId[]
  handleCloseDeleteBottomSheet: () => void
}

export function DeleteProfileFLow({ bottomSheetModalRef, ...props }: DeleteProfileFLowProps) {
  const { customerRelations = [], membersUnderMergeDel = [], handleCloseDeleteBottomSheet: close } = props
  const dispatch = useAppDispatch()
  const [selected, setSelected] = useState<RecordId[]>([])
  const [isDeleting, run] = useOneAtATime()
  // The customer's own profile can't be deleted here, so "self" is left out.
  const listed = customerRelations.filter(
    ({ id, relationship }) => relationship !== 'self' && !membersUnderMergeDel.includes(id),
  )
  const ticks = ticksAmong(listed, selected)

  // The ticks are dropped too, so the sheet starts with none when it opens again.
  function cancel() {
    close()
    setSelected([])
    sendProfileEvent(EventNames.cancelOptionClicked)
  }

  // `ticks` belongs to the render in which the button was pressed and doesn't change during the
  // wait. The ids that were sent are therefore the ones taken out of the store and counted in the
  // toast.
  async function deleteTicked() {
    sendProfileEvent(EventNames.deleteNMemberClicked)
    const isDeleted = await untilLogout(hasSucceeded(deleteMembers(ticks)))
    // Even after a failure, since maybe only the answer was lost.
    void dispatch(getPatientMemberList())
    // The customer's details are fetched again as well, because it is unknown what the server has
    // done. With the ticks cleared, another try needs a new selection.
    if (!isDeleted) {
      void dispatch(getPatientDetails())
      setSelected([])
      return showPlainToast('Something went wrong')
    }
    // Tells the store at once, without waiting for the list that was requested above. For two
    // ticks the toast then reads "2 Members deleted successfully".
    dispatch(membersDeleted(ticks))
    close()
    setSelected([])
    showPlainToast(`${ticks.length} Members deleted successfully`)
    sendProfileEvent(EventNames.memberDeletedSuccessfully)
  }

  // Delete needs at least one tick and no deletion under way. Cancel is disabled during a deletion
  // too, so its handler can't close the sheet before the answer is there.
  const canDelete = ticks.length > 0 && !isDeleting
  return (
    <MemberTickSheet
      ref={bottomSheetModalRef}
      title="Select profiles to delete"
      hint="This will delete all the reports, prescriptions and data linked with the member."
      members={listed}
      renderMember={member => (
        <MemberCardWithCheckBox
          user={member}
          isSelected={ticks.includes(member.id)}
          selectedMembers={ticks}
          setSelectedMembers={setSelected}
        />
      )}
      onCancel={cancel}
      buttons={
        <>
          <View style={[styles.half, styles.delete, !canDelete && styles.dimmed]}>
            <CustomButton
              danger
              fullWidth
              label="Delete"
              disabled={!canDelete}
              isLoading={isDeleting}
              onPress={() => run(deleteTicked)}
            />
          </View>
          <View style={styles.half}>
            <CustomButton secondary fullWidth label="Cancel" disabled={isDeleting} onPress={cancel} />
          </View>
        </>
      }
    />
  )
}

/**
 * Both buttons grow equally and share the row in halves.
 */
const styles = StyleSheet.create({
  half: { flex: 1 },
  delete: { borderWidth: 1, borderColor: Colors.grey20, borderRadius: 9 },
  dimmed: { opacity: 0.5 },
})
