import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { Fragment, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { userDetails } from '@/core/user/userSlice'
import {
  memberChoicesOf,
  memberDetailsLine,
  recordsQueryOf,
} from '@/features/health-records/by-member/memberChoices'
import { sendRecordsEvent } from '@/features/health-records/by-member/sendRecordsEvent'
import type { MemberChoice } from '@/features/health-records/memberChoice'
import { TitleBar } from '@/ui/bars/TitleBar'
import { Avatar, MemberAvatar } from '@/ui/basics/Avatar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { MenuItem, PopUpMenu } from '@/ui/menus/PopUpMenu'
import { ChevronDown } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type HealthRecordsHeaderProps = {
  selectedMember: MemberChoice
  updateSelectedMember: (member: MemberChoice) => void
}

export function HealthRecordsHeader({ selectedMember, updateSelectedMember }: HealthRecordsHeaderProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { userType } = useHomePageConfig()
  const choices = memberChoicesOf(useAppSelector(userDetails))
  const [isMenuOpen, setMenuOpen] = useState(false)
  const { width } = useWindowDimensions()

  function openMenu() {
    setMenuOpen(true)
    sendRecordsEvent(EventNames.selectMemberDropdownClicked, userType)
  }

  function choose(member: MemberChoice) {
    updateSelectedMember(member)
    setMenuOpen(false)
    sendRecordsEvent(EventNames.memberSelectedFromDropDown, userType, { memberName: member.name })
  }

  return (
    <>
      <TitleBar title="Health Records" onPressBack={() => navigation.navigate(RouteNames.HOME)} />
      <View style={styles.choice}>
        <Text style={styles.label}>Select Member</Text>
        <PopUpMenu
          accessibilityLabel="Select Member"
          isVisible={isMenuOpen}
          onClose={() => setMenuOpen(false)}
          maxHeight={500}
          style={{ width: width - 2 * SIDE }}
          anchor={
            <BasePressable
              accessibilityLabel={`Select Member, ${selectedMember.name}`}
              aria-haspopup="menu"
              aria-expanded={isMenuOpen}
              onPress={openMenu}
              customStyle={styles.box}
            >
              <ChoicePicture choice={selectedMember} />
              <Text numberOfLines={1} style={styles.chosen}>
                {selectedMember.name}
              </Text>
              <ChevronDown size={20} color={Colors.slate} />
            </BasePressable>
          }
        >
          {choices.map((choice, index) => {
            const details = index > 0 && memberDetailsLine(choice)
            return (
              <Fragment key={recordsQueryOf(choice)}>
                {index > 0 && <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.pebble} />}
                <MenuItem
                  accessibilityLabel={[choice.name, details].filter(Boolean).join(', ')}
                  onPress={() => choose(choice)}
                >
                  <View style={styles.member}>
                    <ChoicePicture choice={choice} />
                    <View style={styles.texts}>
                      <Text numberOfLines={1} style={styles.name}>
                        {choice.name}
                      </Text>
                      {details && <Text style={styles.details}>{details}</Text>}
                    </View>
                  </View>
                </MenuItem>
              </Fragment>
            )
          })}
        </PopUpMenu>
      </View>
    </>
  )
}

/** "All" carries the customer's details, but must not look like the customer. */
const ChoicePicture = ({ choice }: { choice: MemberChoice }) =>
  choice.isEverybody ? <Avatar size={28} /> : <MemberAvatar person={choice} size={28} />

const SIDE = 20

const styles = StyleSheet.create({
  choice: { paddingHorizontal: SIDE, paddingBottom: V(8), backgroundColor: Colors.white },
  label: { marginBottom: V(6), color: Colors.slate, fontSize: H(12) },
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.chalk,
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  chosen: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: H(14) },
  member: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  details: { color: Colors.slate, fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(16) },
})
