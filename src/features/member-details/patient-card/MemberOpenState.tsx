/*
 * Draws the full card of a patient in the order: a header with a tick, the detail fields, the
 * booked items, and buttons to add tests or remove the member. The fields may hold text that the
 * store hasn't got yet, so both buttons first go through `storedMember`, which stores the text and
 * reads the record back. The tick calls the parent's toggle directly.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import type { RootState } from '@/core/store/state'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { PatientAvatar } from '@/features/cart/patients/PatientAvatar'
import { selectPatientById } from '@/features/cart/patients/patientSelectors'
import {
  AVATAR_SIZE,
  cardStyles,
  Separator,
  TICK_SIZE,
} from '@/features/member-details/patient-card/cardParts'
import { MemberFields, type MemberFieldsProps } from '@/features/member-details/patient-card/MemberFields'
import { MemberItems } from '@/features/member-details/patient-card/MemberItems'
import { storeTypedDetails } from '@/features/member-details/patient-card/typedDetails'
import { PlusInRing } from '@/features/member-details/pictures/memberSigns'
import { BasePressable } from '@/ui/basics/BasePressable'
import { AppButton } from '@/ui/buttons/AppButton'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { AppError } from '@/ui/inputs/AppError'
import { Colors } from '@/ui/kit/colors'
import { RoundCheckOn } from '@/ui/pictures/checks'
import { Bin } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * Types both the navigation and the route, so that the `params` passed on to the search are
 * checked against this screen's own.
 */
type Screen = ScreenProps<'MemberDetails'>

export type MemberOpenStateProps = MemberFieldsProps & {
  /** The cart is being priced. */
  isLoading: boolean
  /**
   * Gets the record as just stored, which may be newer than the `member` of the last render.
   */
  handleRemoveMember: (member: CartPatient) => void
  /** Takes the member out of the order, or back into it. */
  handleMemberOptingToCart: () => void
}

/** A patient in the order: their details, and the items booked for them. */
export function MemberOpenState(props: MemberOpenStateProps) {
  const { member, index, listRef, isLoading, handleRemoveMember, handleMemberOptingToCart } = props
  // The store itself is used, not a selector, because `storedMember` must read the state right
  // after a dispatch, before React has rendered again.
  const store = useStore<RootState>()
  const navigation = useNavigation<Screen['navigation']>()
  const { params } = useRoute<Screen['route']>()
  // The first patient has index 0 and a title of their own; after that the number is the index, so
  // index 2 gives `Member 2`. The title also goes to the fields, items and buttons, so that a
  // screen reader can tell the cards apart.
  const title = index === 0 ? 'Testing for myself' : `Member ${index}`

  // Needs no `await`: `storeTypedDetails` updates the record before it returns, and its promise
  // only waits for held slots to be released. An `await` placed ahead of the update in that thunk
  // would make this read the old name and age. If the patient is no longer in the store, the
  // rendered `member` is used.
  function storedMember() {
    void storeTypedDetails()
    return selectPatientById(store.getState(), member.id) ?? member
  }

  function searchForMember() {
    // Must come before the navigation, so that the search gets the details including the last
    // typed text.
    const selectedPatientWithOldData = storedMember()
    sendToAllButFirebase(EventNames.appMemberAddTestsCheckupsClicked, { memberNumber: index + 1 })
    const from = RouteNames.MEMBER_DETAILS
    // `replace` takes this screen off the stack, so going back from the search doesn't return to
    // this instance. The current `params` are spread first, so a `memberId` or `from` left among
    // them gives way to the new values.
    navigation.replace(RouteNames.SEARCH, {
      ...params,
      memberId: member.id,
      selectedPatientWithOldData,
      from,
    })
  }

  // The remove button calls `storedMember` inside its handler, at the press. Called during
  // rendering, it would dispatch on each draw and hand over an outdated record.
  return (
    <View style={cardStyles.row}>
      {/* A tap on the closed card opened this one. A second tap must not hit the tick or a bin. */}
      <DoubleTapShield />
      <View role="group" aria-label={title} style={cardStyles.card}>
        <View style={cardStyles.head}>
          <PatientAvatar id={member.id} size={AVATAR_SIZE} />
          <Text style={[cardStyles.title, styles.title]}>{title}</Text>
          <BasePressable
            accessibilityRole="checkbox"
            accessibilityLabel={title}
            aria-checked
            testID="myself-check"
            hitSlop={10}
            onPress={handleMemberOptingToCart}
          >
            <RoundCheckOn size={TICK_SIZE} />
          </BasePressable>
        </View>
        <Separator />
        {/* The list reuses a card for another patient, who must not get the text that was typed for this one. */}
        <MemberFields key={member.id} title={title} member={member} index={index} listRef={listRef} />
        <MemberItems memberId={member.id} title={title} isLoading={isLoading} />
        <View style={styles.section}>
          <AppButton
            type="ghost"
            size="large"
            label="Add test / checkup"
            subject={title}
            leftIcon={<PlusInRing size={H(20)} color={Colors.green100} />}
            shadowStyle={styles.wide}
            buttonStyle={styles.wide}
            onPress={searchForMember}
          />
          <AppError error={member.errors.test} />
        </View>
        <Separator />
        <View style={styles.section}>
          <AppButton
            type="tertiary"
            size="large"
            label={member.memberId ? 'Remove member from order' : 'Remove member'}
            subject={title}
            rightIcon={<Bin size={H(16)} color={Colors.slate} />}
            hitSlop={6}
            shadowStyle={styles.wide}
            buttonStyle={styles.wide}
            onPress={() => handleRemoveMember(storedMember())}
          />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  section: { paddingVertical: V(14) },
  wide: { width: '100%' },
})
