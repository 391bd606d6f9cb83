import { useRef, useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { RecordId } from '@/core/api/customerRecords'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import type { Missing } from '@/core/useLoad'
import { getPatientMemberList } from '@/core/user/userOperations'
import { userDetails } from '@/core/user/userSlice'
import { DeleteProfileFLow } from '@/features/profile/family/DeleteProfileFLow'
import { FamilyAndFriendsSheet } from '@/features/profile/family/FamilyAndFriendsSheet'
import { byId, CUSTOMER, remainingIds, selfOf, withSelf } from '@/features/profile/family/familyMembers'
import { ManualMergeFlow } from '@/features/profile/family/merge/ManualMergeFlow'
import { PrimaryProfileSheet } from '@/features/profile/family/merge/PrimaryProfileSheet'
import { ticksAmong } from '@/features/profile/family/ticks'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type FamilySheetsProps = {
  familyAndFriendsSheetRef: SheetRef
  /** Set until the family has been loaded. */
  missing?: Missing
}

/** The family, and above it the steps that merge and delete its members. */
export function FamilySheets({ familyAndFriendsSheetRef, missing }: FamilySheetsProps) {
  const user = useAppSelector(userDetails)
  const { membersList, membersUnderMerge: membersUnderMergeDel, mergeInDoubt } = user
  const dispatch = useAppDispatch()
  const { members = [], member_groups: memberGroups } = membersList
  const [visible, setVisible] = useState(false)
  const [ticks, setSelected] = useState<RecordId[]>([])
  const mergeSheet = useRef<SheetMethods>(null)
  const primarySheet = useRef<SheetMethods>(null)
  const deleteSheet = useRef<SheetMethods>(null)

  const self = selfOf(user)
  const formattedMembers = byId(members)
  const everybody = [self, ...members]
  const selected = ticksAmong(
    everybody.filter(({ id }) => !membersUnderMergeDel?.includes(id)),
    ticks,
  )

  function showMenu() {
    setVisible(true)
    sendProfileEvent(EventNames.dotsMenuClicked)
  }

  function onMergeOptionClicked() {
    setVisible(false)
    mergeSheet.current?.present()
    sendProfileEvent(EventNames.selectProfilesToMerge)
    sendProfileEvent(EventNames.mergeOptionClicked)
  }

  function openDeleteSheet() {
    setVisible(false)
    // Otherwise the customer could delete a member who has received another's records by now.
    if (mergeInDoubt) void dispatch(getPatientMemberList())
    deleteSheet.current?.present()
  }

  function closeDeleteSheet() {
    deleteSheet.current?.dismiss()
    mergeSheet.current?.dismiss()
  }

  return (
    <>
      <FamilyAndFriendsSheet
        familyAndFriendsSheetRef={familyAndFriendsSheetRef}
        members={withSelf(members, self)}
        missing={members.length > 0 ? undefined : missing}
        self={self}
        memberGroups={memberGroups}
        formattedMembers={formattedMembers}
        membersUnderMerge={remainingIds(user)}
        membersUnderMergeDel={membersUnderMergeDel}
        membersList={membersList}
        visible={visible}
        showMenu={showMenu}
        hideMenu={() => setVisible(false)}
        onMergeOptionClicked={onMergeOptionClicked}
        handleOpenBottomSheetDeleteProfile={openDeleteSheet}
      />
      <ManualMergeFlow
        bottomSheetModalRef={mergeSheet}
        membersList={membersList.members}
        selectedMembersForManualMerge={selected}
        setSelectedMembersForManualMerge={setSelected}
        membersUnderMergeDel={membersUnderMergeDel}
        handleCloseBottomSheet={() => mergeSheet.current?.dismiss()}
        showModalForMannualMerge={() => primarySheet.current?.present()}
      />
      <PrimaryProfileSheet
        ref={primarySheet}
        selectedMembersToMerge={selected}
        formattedMembers={{ ...formattedMembers, [CUSTOMER]: self }}
        customer={selected.includes(CUSTOMER) ? user.id : undefined}
        allMembers={everybody}
        setSelectedMembersForManualMerge={setSelected}
      />
      <DeleteProfileFLow
        bottomSheetModalRef={deleteSheet}
        customerRelations={membersList.members}
        membersUnderMergeDel={membersUnderMergeDel}
        handleCloseDeleteBottomSheet={closeDeleteSheet}
      />
    </>
  )
}
