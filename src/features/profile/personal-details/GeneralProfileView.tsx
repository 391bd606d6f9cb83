/*
 * Shows the customer's details and family members, with a way to fill in whatever is absent.
 * Contact details come from the store and the family from `useRelations`, which may report a
 * failure instead. The row for deleting the account appears exactly once, either in a footer or at
 * the end of the content, depending on the room that the content leaves. The widths at the end of
 * the code tie the layout of a row to the space that an email may take.
 */
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { CapitalizeFirstLetter } from '@/core/text'
import { SELF } from '@/core/user/familyLooks'
import { useRelations } from '@/core/user/useRelations'
import { userDetails } from '@/core/user/userSlice'
import { DeleteAccountRow } from '@/features/profile/personal-details/DeleteAccountRow'
import { isDeletionPinned } from '@/features/profile/personal-details/isDeletionPinned'
import { system } from '@/platform/device/system'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { FormScreen } from '@/ui/forms/FormScreen'
import { HeaderAction } from '@/ui/forms/HeaderAction'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pencil } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'
import { WholeWords } from '@/ui/text/WholeWords'

/** The customer's own details and family, to read. */
export function GeneralProfileView({ navigation }: ScreenProps<'GeneralProfileView'>) {
  const { first_name, mobile_number, email, gender } = useAppSelector(userDetails)
  // If `missing` is set, its contents are handed to `NotLoaded` in place of the family row.
  // Otherwise an empty list would look like a customer without family and offer to add a member.
  const { relations, missing } = useRelations()
  // The hook renders the page again when the window changes, so both the pinning and the room for
  // the email follow a rotation or a resize.
  const { height: screenHeight, width } = useWindowDimensions()
  // The number of members and the length of the email decide how tall the content is. On a screen
  // 820 points high, four members and a short email leave the row pinned, while a fifth member
  // moves it into the content. With `relations` undefined it isn't pinned.
  const isPinned = isDeletionPinned({ screenHeight, members: relations, email })
  // There is one form for all details, so the header's button and the "+ Add" of email and gender
  // lead to the same place.
  const edit = () => navigation.navigate(RouteNames.GENERAL_PROFILE_EDIT)

  return (
    <FormScreen
      title="General Profile"
      onBack={() => navigation.navigate(RouteNames.HOME_CONTAINER, { screen: RouteNames.PROFILE })}
      action={
        <HeaderAction
          label="Edit"
          color={Colors.deepGreen100}
          icon={<Pencil size={16} color={Colors.deepGreen100} />}
          onPress={edit}
        />
      }
      footer={
        isPinned && (
          <View style={styles.pinned}>
            <DeleteAccountRow />
          </View>
        )
      }
    >
      <View style={styles.customer}>
        <MemberAvatar person={SELF} size={70} />
        <View style={styles.texts}>
          <Text style={styles.name}>{first_name}</Text>
          <Text style={styles.quiet}>+91 {mobile_number}</Text>
        </View>
      </View>
      <View>
        <Row heading="Email">
          {email ? (
            <WholeWords text={email} room={width - BESIDE_VALUES} style={styles.email} />
          ) : (
            <Add what="email" onPress={edit} />
          )}
        </Row>
        <Row heading="Gender">
          {gender ? <Text>{CapitalizeFirstLetter(gender)}</Text> : <Add what="gender" onPress={edit} />}
        </Row>
        {missing ? (
          <NotLoaded what="family" {...missing} />
        ) : (
          <Row heading={'Family \nMembers'}>
            {relations?.length ? (
              relations.map(({ id, name, relationship }) => (
                <View key={id} style={styles.member}>
                  <View style={styles.bullet} />
                  <View style={styles.texts}>
                    <Text>{name}</Text>
                    <Text style={styles.relationship}>{relationship?.toUpperCase()}</Text>
                  </View>
                </View>
              ))
            ) : (
              <Add
                what="a family member"
                onPress={() => navigation.navigate(RouteNames.FAMILY_MEMBER_EDIT)}
              />
            )}
          </Row>
        )}
      </View>
      {!isPinned && <DeleteAccountRow />}
    </FormScreen>
  )
}

/**
 * The heading has a fixed width and the value takes the rest, so values line up across rows. The
 * limit on the heading's growth has to be the one used for `HEADING_WIDTH`, or large text would
 * outgrow its column.
 */
const Row = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text maxFontSizeMultiplier={MOST_GROWTH} style={[styles.quiet, styles.heading]}>
      {heading}
    </Text>
    <View style={styles.value}>{children}</View>
  </View>
)

/**
 * Every such link reads "+ Add" on screen, so the label for screen readers says what is added, for
 * example "Add gender". The slop widens the touch area around the short text.
 */
const Add = ({ what, onPress }: { what: string; onPress: () => void }) => (
  <BasePressable accessibilityLabel={`Add ${what}`} hitSlop={12} onPress={onPress}>
    <Text style={styles.add}>+ Add</Text>
  </BasePressable>
)

/**
 * Applies to the heading's text and to its column alike. At a font scale of 1.2 the column is 76 ×
 * 1.2 = 91.2 wide, at 2 it stops at 76 × 1.5 = 114, and below 1 it stays at 76.
 */
const MOST_GROWTH = 1.5
/** Room for the longest heading's longest word. */
const HEADING_WIDTH = 76 * Math.min(MOST_GROWTH, Math.max(1, system.fontScale))
/**
 * Used in the row's style and in the sum below, so that the two agree. At a font scale of 1 the
 * sum is 40 + 76 + 12 = 128, which leaves an email 232 points in a window 360 wide.
 */
const ROW_GAP = 12
/** The page's margins, a row's heading and the gap after it. */
const BESIDE_VALUES = 2 * 20 + HEADING_WIDTH + ROW_GAP

/**
 * `heading` and `row` take their sizes from the constants above. A number written here instead
 * would leave the room worked out for the email wrong.
 */
const styles = StyleSheet.create({
  customer: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: Fonts.montserratSemiBold, fontSize: 18, lineHeight: 26 },
  quiet: { color: Colors.slate },
  row: {
    flexDirection: 'row',
    gap: ROW_GAP,
    paddingVertical: 18,
    borderTopWidth: 1,
    borderTopColor: Colors.grey10,
  },
  heading: { width: HEADING_WIDTH },
  email: { fontSize: 14 },
  value: { flex: 1, gap: 14 },
  add: { color: Colors.deepGreen100, fontFamily: Fonts.montserratSemiBold },
  member: { flexDirection: 'row', gap: 10 },
  bullet: { width: 8, height: 8, marginTop: 6, borderRadius: 4, backgroundColor: Colors.green100 },
  relationship: { color: Colors.slate, fontSize: 11, letterSpacing: 0.5 },
  pinned: {
    minHeight: '10%',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: Colors.grey10,
  },
})
