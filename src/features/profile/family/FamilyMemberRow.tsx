import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { ListedMember } from '@/features/profile/family/familyMembers'
import { MemberRow } from '@/features/profile/family/MemberRow'
import { useLeaveProfile, type SheetRef } from '@/features/profile/leaveProfile'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pencil } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type FamilyMemberRowProps = {
  member: ListedMember
  /** The row shows the customer, whom the server's list lacks. */
  isCustomer: boolean
  /** Others are being merged into this member. */
  isMerging: boolean
  sheet: SheetRef
}

export function FamilyMemberRow({ member, isCustomer, isMerging, sheet }: FamilyMemberRowProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const leaveProfile = useLeaveProfile(sheet)

  function edit() {
    if (isCustomer) {
      sheet.current?.close()
      navigation.navigate(RouteNames.GENERAL_PROFILE_EDIT, { from: RouteNames.PROFILE })
    } else
      leaveProfile(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, {
        userId: member.id,
        from: RouteNames.HEALTH_PROFILE,
      })
  }

  return (
    <View style={styles.entry}>
      <View style={styles.row}>
        <View style={styles.member}>
          <MemberRow member={member} onPress={() => sheet.current?.close()} />
        </View>
        <BasePressable
          accessibilityLabel={`Edit ${member.name}`}
          hitSlop={10}
          onPress={edit}
          customStyle={styles.pencil}
        >
          <Pencil size={H(20)} color={Colors.slate} />
        </BasePressable>
      </View>
      {isMerging && (
        <Text style={styles.merging}>
          <Text style={styles.name}>{member.name}</Text>’s profile was merged
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  entry: { borderBottomWidth: 1, borderColor: Colors.grey10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: H(8) },
  member: { flex: 1 },
  pencil: { padding: 4 },
  merging: {
    marginBottom: V(12),
    paddingHorizontal: H(12),
    paddingVertical: V(6),
    borderRadius: H(8),
    backgroundColor: Colors.green10,
    fontSize: H(12),
    lineHeight: H(18),
  },
  name: { fontFamily: Fonts.montserratBold, fontSize: H(12) },
})
