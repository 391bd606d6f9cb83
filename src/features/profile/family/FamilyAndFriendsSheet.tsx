import type { MembersList, MergeGroup, RecordId } from '@/core/api/customerRecords'
import type { ListedMember, MembersById } from '@/features/profile/family/familyMembers'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { Heading } from '@/ui/text/Heading'

export type FamilyAndFriendsSheetProps = {
  familyAndFriendsSheetRef: SheetRef
  /** Everybody to list, the customer among them. */
  members: ListedMember[]
  self: ListedMember
  memberGroups?: MergeGroup[]
  /** The server's members. */
  formattedMembers: MembersById
  /** Those who remain of the merges under way. */
  membersUnderMerge: RecordId[]
  /** Those who go. */
  membersUnderMergeDel?: RecordId[]
  membersList: MembersList
  /** Of the menu. */
  visible: boolean
  showMenu: () => void
  hideMenu: () => void
  onMergeOptionClicked: () => void
  handleOpenBottomSheetDeleteProfile: () => void
}

export const FamilyAndFriendsSheet = ({ familyAndFriendsSheetRef }: FamilyAndFriendsSheetProps) => (
  <AppBottomSheet modal ref={familyAndFriendsSheetRef} accessibilityLabel="Family and Friends">
    <Heading>Family and Friends</Heading>
  </AppBottomSheet>
)
