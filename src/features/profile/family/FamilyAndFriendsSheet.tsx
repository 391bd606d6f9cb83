/*
 * Shows the customer's family in a bottom sheet: first cards for profiles that could be merged,
 * then a row for each person. Both kinds are put into one array of entries, so a single list
 * scrolls them. Profiles that are being merged away are left out of both, and while the family is
 * missing the list shows that instead. A row for adding a member leads to another screen.
 */
import { StyleSheet, View } from 'react-native'
import type { MembersList, MergeGroup, RecordId } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { Missing } from '@/core/useLoad'
import { FamilyMemberRow } from '@/features/profile/family/FamilyMemberRow'
import { CUSTOMER, type ListedMember, type MembersById } from '@/features/profile/family/familyMembers'
import { FamilySheetHeader, type FamilyMenu } from '@/features/profile/family/FamilySheetHeader'
import { MergeProfileCard } from '@/features/profile/family/merge/MergeProfileCard'
import { useLeaveProfile, type SheetRef } from '@/features/profile/leaveProfile'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { Colors } from '@/ui/kit/colors'
import { H, isCramped, V } from '@/ui/scale'
import { AddRow } from '@/ui/sheets/AddRow'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { Text } from '@/ui/text/Text'

type FamilyAndFriendsSheetProps = FamilyMenu & {
  familyAndFriendsSheetRef: SheetRef
  /** Everybody to list, the customer among them. */
  members: ListedMember[]
  self: ListedMember
  memberGroups?: MergeGroup[]
  /** The server's members. */
  formattedMembers: MembersById
  /** Members into whom others are being merged. */
  membersUnderMerge: RecordId[]
  /** Members being merged into another. */
  membersUnderMergeDel?: RecordId[]
  /**
   * Read here just to decide whether the header has a menu: there must be somebody besides the
   * customer.
   */
  membersList: MembersList
  /** Set until the family has been loaded. */
  missing?: Missing
}

/**
 * The two kinds are told apart by `'group' in item`. Keys must differ across the whole list: a
 * group's key is JSON text that starts with a bracket, a member's is the plain id.
 */
type Entry = { key: string } & ({ group: MergeGroup } | { member: ListedMember })

/** The people for whom the customer books. Above them stand the profiles that seem to be the same person. */
export function FamilyAndFriendsSheet(props: FamilyAndFriendsSheetProps) {
  const { familyAndFriendsSheetRef: sheet, members, memberGroups = [], formattedMembers, self } = props
  // Whatever isn't taken out here goes on to the header, which is how the `FamilyMenu` props reach
  // it.
  const { membersUnderMerge, membersUnderMergeDel = [], membersList, missing, ...menu } = props
  const isLeaving = (id: RecordId) => membersUnderMergeDel.includes(id)
  // Suppose member 5 is being merged into member 4. A group with 5 among its members is dropped,
  // and so is the row of 5. The row of 4 stays and is shown as merging. Groups come first, so
  // their cards stand above the people.
  const entries: Entry[] = [
    ...memberGroups
      // Merged once more, the other way, nobody would remain.
      .filter(group => !group.members.some(isLeaving))
      // A card remembers ticked people, so another group needs a new card.
      .map(group => ({ key: JSON.stringify([group.customer, group.members]), group })),
    ...members.filter(({ id }) => !isLeaving(id)).map(member => ({ key: String(member.id), member })),
  ]
  // Counts what was passed in, before the filters. If the one member is just being merged away,
  // the list is empty but the text about no family members stays hidden.
  const isEmpty = memberGroups.length + members.length === 0
  // On a cramped screen the sheet is taller, and the add row scrolls at the end of the list, which
  // leaves the list more room. Elsewhere the row stays fixed in the sheet's footer. The two
  // conditions are opposites, so it appears once.
  return (
    <AppBottomSheet
      ref={sheet}
      modal
      scrollVIew
      accessibilityLabel="Family and Friends"
      snapPoints={[isCramped ? '60%' : '50%']}
      footer={
        !isCramped && (
          <View style={styles.adding}>
            <AddMember sheet={sheet} />
          </View>
        )
      }
    >
      <FamilySheetHeader
        {...menu}
        hasMenu={membersList.members?.some(({ relationship }) => relationship !== 'self') ?? false}
      />
      <SheetFlatList
        data={missing ? [] : entries}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) =>
          'group' in item ? (
            <MergeProfileCard group={item.group} formattedMembers={formattedMembers} self={self} />
          ) : (
            <FamilyMemberRow
              member={item.member}
              isCustomer={item.member.id === CUSTOMER}
              isMerging={membersUnderMerge.includes(item.member.id)}
              sheet={sheet}
            />
          )
        }
        ListEmptyComponent={
          missing ? (
            <NotLoaded what="family" {...missing} />
          ) : isEmpty ? (
            <Text style={styles.empty}>No family members available</Text>
          ) : null
        }
        ListFooterComponent={isCramped ? <AddMember sheet={sheet} /> : undefined}
        style={styles.list}
        contentContainerStyle={styles.entries}
      />
    </AppBottomSheet>
  )
}

/**
 * Used in two places, the sheet's footer and the list's end. It gets the sheet's ref for
 * `useLeaveProfile`, and `from` tells the next screen that the customer came from the profile.
 */
function AddMember({ sheet }: { sheet: SheetRef }) {
  const leaveProfile = useLeaveProfile(sheet)
  return (
    <AddRow
      label="Add New Member"
      onPress={() => leaveProfile(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, { from: RouteNames.PROFILE })}
    />
  )
}

/**
 * The list fills the height that the header leaves within the sheet.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  entries: { paddingHorizontal: H(20), paddingBottom: V(12) },
  empty: { paddingVertical: V(32), textAlign: 'center', color: Colors.slate },
  adding: { paddingHorizontal: H(20), borderTopWidth: 1, borderColor: Colors.grey10 },
})
