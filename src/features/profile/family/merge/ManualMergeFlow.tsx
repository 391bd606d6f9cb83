import { StyleSheet } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { useAppSelector } from '@/core/store/state'
import { CUSTOMER, selfOf, withSelf } from '@/features/profile/family/familyMembers'
import { MemberCardWithCheckBox } from '@/features/profile/family/MemberCardWithCheckBox'
import { MemberTickSheet } from '@/features/profile/family/MemberTickSheet'
import { ticksAmong } from '@/features/profile/family/ticks'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'

type ManualMergeFlowProps = {
  bottomSheetModalRef: SheetRef
  /** The server's members. */
  membersList?: CustomerRelation[]
  selectedMembersForManualMerge: RecordId[]
  setSelectedMembersForManualMerge: (selected: RecordId[]) => void
  membersUnderMergeDel?: RecordId[]
  handleCloseBottomSheet: () => void
  showModalForMannualMerge: () => void
}

/** Here the customer picks the profiles to merge. The next sheet asks which of them remains. */
export function ManualMergeFlow({ bottomSheetModalRef, ...props }: ManualMergeFlowProps) {
  const { membersList, membersUnderMergeDel = [], selectedMembersForManualMerge: selected } = props
  const { setSelectedMembersForManualMerge: setSelected, handleCloseBottomSheet: close } = props
  const user = useAppSelector(state => state.user)
  // Nobody can be merged into the customer before their record has come.
  const isKnown = (id: RecordId) => id !== CUSTOMER || user.id !== undefined
  const listed = membersList
    ? withSelf(membersList, selfOf(user)).filter(
        member => 'age' in member && isKnown(member.id) && !membersUnderMergeDel.includes(member.id),
      )
    : []
  const ticks = ticksAmong(listed, selected)

  function cancel() {
    setSelected([])
    close()
    sendProfileEvent(EventNames.cancelOptionClicked)
  }

  function choosePrimary() {
    setSelected(ticks)
    close()
    props.showModalForMannualMerge()
    sendProfileEvent(EventNames.mergeNProfilesClicked)
  }

  return (
    <MemberTickSheet
      ref={bottomSheetModalRef}
      title="Select profiles to merge"
      hint="This will merge all the health data linked with the selected member(s)."
      members={listed}
      renderMember={(member, index) => (
        <MemberCardWithCheckBox
          user={member}
          index={index}
          isSelected={ticks.includes(member.id)}
          selectedMembers={ticks}
          setSelectedMembers={setSelected}
        />
      )}
      onCancel={cancel}
      buttons={
        <>
          <CustomButton label="Close" onPress={cancel} customStyles={styles.close} />
          <CustomButton primary label="Merge Profiles" disabled={ticks.length < 2} onPress={choosePrimary} />
        </>
      }
    />
  )
}

const styles = StyleSheet.create({
  // Two buttons and their gap fill the row.
  close: {
    width: 'auto',
    flex: 1,
    backgroundColor: Colors.white,
    borderWidth: 1,
    borderColor: Colors.grey20,
  },
})
