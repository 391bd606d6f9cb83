/*
 * Draws the inputs for one patient's name, age and gender, and leads the customer to the first
 * error. Name and age pass through `useTypedDetails`, which holds the typed text apart from the
 * record until it is stored, while a chosen gender is dispatched at once. When the record gets a
 * new `errors` object with a message in it, `useFirstErrorInView` waits briefly, focuses the wrong
 * field and scrolls the card up. Leaving a text field or choosing a gender also sends an analytics
 * event and updates the lead.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppDispatch } from '@/core/store/state'
import { GENDER_MAP } from '@/core/user/memberOptions'
import { updateCreateAppLead } from '@/features/cart/lead/updateLead'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { updatePatientAndUpdateLead } from '@/features/cart/patients/patientOperations'
import { scrollToRow, type MemberListRef } from '@/features/member-details/memberList'
import { useTypedDetails } from '@/features/member-details/patient-card/typedDetails'
import { system } from '@/platform/device/system'
import { Icon } from '@/ui/basics/Icon'
import { AppError } from '@/ui/inputs/AppError'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RadioMark } from '@/ui/pictures/checks'
import { H, V, pressHeight } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export type MemberFieldsProps = {
  /**
   * Errors, ids and the saved values are read from this record. Text that is still being typed is
   * not in it yet.
   */
  member: CartPatient
  /** The patient's place among all patients, from 0. */
  index: number
  /**
   * Scrolled to row `index`, so both must refer to the same list.
   */
  listRef: MemberListRef
}

/**
 * `as const` keeps `'small'` as a literal type, which a plain object would widen to `string`. Both
 * inputs spread this first, so a prop written after it wins.
 */
const FIELD = { size: 'small', required: true, showTextError: true, autoCorrect: false } as const

/**
 * The name, the age and the gender of a patient, on their card in a booking. They are saved in the cart, and the company
 * gets them with the order. The form for a member's own record is `EditMemberScreen`.
 */
export function MemberFields(props: MemberFieldsProps & { title: string }) {
  const { member, index, title } = props
  const dispatch = useAppDispatch()
  // These values and errors prefer the typed text over the record, so the inputs must show them
  // and not `member.name` or `member.age`.
  const { name, nameError, typeName, age, ageError, typeAge } = useTypedDetails(member)
  // Gets the errors as drawn, not those of the record, so that a field the customer has already
  // corrected doesn't take the focus again.
  const { nameField, ageField } = useFirstErrorInView(props, { name: nameError, age: ageError })

  // The gender is a parameter because `member` belongs to the current render: right after a choice
  // is dispatched it still holds the old gender. The member number counts from 1, so index 0 is
  // reported as 1.
  const reportDetails = (gender: CartPatient['gender']) =>
    sendToAllButFirebase(EventNames.appMemberDetailsEntered, {
      memberName: member.name,
      memberAge: member.age,
      memberGender: gender.label,
      memberNumber: index + 1,
    })

  // Runs on the blur of either text field, so going from the name to the age reports the details
  // once for the name, and again when the age is left.
  function leaveField() {
    reportDetails(member.gender)
    dispatch(updateCreateAppLead())
  }

  // Only the gender's message is emptied; the others are copied. The copy is a new `errors`
  // object, so if a message remains, the effect in `useFirstErrorInView` runs again. For example,
  // with errors for name and gender, choosing a gender moves the focus to the name.
  function chooseGender(gender: CartPatient['gender']) {
    dispatch(updatePatientAndUpdateLead(member.id, { gender, errors: { ...member.errors, gender: '' } }))
    reportDetails(gender)
  }

  return (
    <View style={styles.fields}>
      <InputWithIconAndLabel
        {...FIELD}
        ref={nameField}
        label="Full name"
        accessibilityLabel={`Full name, ${title}`}
        testID={`enter-name-${member.id}`}
        autoCapitalize="words"
        value={name}
        error={nameError}
        onChangeText={typeName}
        onBlur={leaveField}
      />
      <View style={styles.row}>
        <InputWithIconAndLabel
          {...FIELD}
          ref={ageField}
          label="Age"
          accessibilityLabel={`Age, ${title}`}
          testID={`enter-age-${index + 1}`}
          keyboardType="phone-pad"
          maxLength={3}
          rightIcon={<Text style={styles.unit}>Years</Text>}
          rightIconVisible
          rightIconType="assistive"
          value={age}
          error={ageError}
          onChangeText={typeAge}
          onBlur={leaveField}
          customStyle={styles.age}
          customInputStyle={styles.ageText}
        />
        <View style={styles.gender}>
          <View role="radiogroup" aria-label="Gender" style={styles.marks}>
            {[GENDER_MAP.m, GENDER_MAP.f].map(gender => {
              // Compared by `value`, since the record's gender need not be the same object as the
              // entry in `GENDER_MAP`.
              const isChosen = member.gender.value === gender.value
              return (
                <Icon
                  key={gender.value}
                  accessibilityRole="radio"
                  accessibilityLabel={gender.label}
                  subject={title}
                  aria-checked={isChosen}
                  icon={<RadioMark size={H(18)} isChosen={isChosen} />}
                  iconText={gender.label}
                  iconTextStyle={isChosen ? styles.chosen : styles.notChosen}
                  iconContainerStyles={styles.mark}
                  onPress={() => chooseGender(gender)}
                />
              )
            })}
          </View>
          <AppError error={member.errors.gender} />
        </View>
      </View>
    </View>
  )
}

/**
 * Milliseconds between the arrival of new errors and the move to the first of them, which leaves
 * time for the messages to be drawn and change the card's height.
 */
const ERRORS_DRAWN_MS = 20

/** If a card is scrolled away and comes back, it must not open the keyboard again. */
const shownErrors = new WeakSet<CartPatient['errors']>()

/** `underFields` are the errors on screen. The record keeps a corrected error until the keyboard hides. */
function useFirstErrorInView(
  { member: { errors }, index, listRef }: MemberFieldsProps,
  underFields: { name: string; age: string },
) {
  const nameField = useRef<TextInput>(null)
  const ageField = useRef<TextInput>(null)
  // An effect event sees the latest `underFields`, `index` and `listRef` when the timer fires, yet
  // none of them has to be a dependency. If they were, typing a correction could start the effect
  // again.
  const showFirstError = useEffectEvent(() => {
    // Marked here and not when the timer is set: a card that goes away within the delay hasn't
    // shown its errors, and must still be able to do so later.
    shownErrors.add(errors)
    // The name goes before the age, as on the card. If neither has an error, the message belongs
    // to something that isn't typed, such as the gender or the tests, so the keyboard is closed to
    // make room.
    if (underFields.name) nameField.current?.focus()
    else if (underFields.age) ageField.current?.focus()
    else Keyboard.dismiss()
    // Scroll after the focus: the focus scrolls, too, and would stop this scrolling half-way.
    scrollToRow(listRef, index)
  })
  useEffect(() => {
    // Errors are known by object identity, not by their text. The same messages in a new object
    // count as new, so another failed attempt moves the focus again.
    if (!Object.values(errors).some(Boolean) || shownErrors.has(errors)) return
    const timer = setTimeout(() => showFirstError(), ERRORS_DRAWN_MS)
    // Stops a pending move when newer errors arrive or the card is unmounted, so that only the
    // latest errors take the focus.
    return () => clearTimeout(timer)
  }, [errors])
  // The caller must attach both refs to its inputs, or the focus has nowhere to go.
  return { nameField, ageField }
}

const styles = StyleSheet.create({
  fields: { gap: V(12), paddingTop: V(14) },
  // With large text the marks stand under the age.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: H(16) },
  age: { width: undefined, minWidth: H(112), flex: 1, alignItems: 'stretch' },
  ageText: { width: '50%', paddingRight: 0 },
  unit: { fontFamily: Fonts.manropeMedium, fontSize: H(12), color: Colors.grey80 },
  // Puts the marks level with the age's box, which stands under its label.
  gender: { marginTop: V(16) * system.fontScale + V(4) },
  marks: { flexDirection: 'row', gap: H(12) },
  mark: { gap: H(6), minHeight: pressHeight(40) },
  chosen: { fontFamily: Fonts.manropeSemiBold, fontSize: H(13), color: Colors.grey100 },
  notChosen: { fontFamily: Fonts.manropeSemiBold, fontSize: H(13), color: Colors.stone },
})
