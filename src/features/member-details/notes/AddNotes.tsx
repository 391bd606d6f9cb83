/*
 * Shows a card that opens into a text field for the order's instructions. The text lives in the
 * cart's store, while the card itself holds only whether it is open and in use. Opening it sets
 * both, and an effect then focuses the field and scrolls the card into view. Focus takes a
 * snapshot of the errors in the store, and blur compares against it before it clears them, so the
 * two handlers must stay paired.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { shallowEqual, useStore } from 'react-redux'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store/state'
import { getAdditionalNotes } from '@/features/cart/cartSelectors'
import { updateAdditionalNotes } from '@/features/cart/newCartSlice'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { resetPatientErrors } from '@/features/cart/patients/patientsSlice'
import type { MemberListRef } from '@/features/member-details/memberList'
import { ONLY_ENGLISH_ALPHABETS_REGEX } from '@/features/member-details/memberRules'
import { scrollToSection } from '@/features/member-details/scrollToSection'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronUp, Pencil, Plus } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

const QUESTION = 'Any special instructions?'
/** After this time, the page has begun to make room for the keyboard. */
const SCROLL_DELAY_MS = 200

export function AddNotes({ listRef }: { listRef: MemberListRef }) {
  const dispatch = useAppDispatch()
  const notes = useAppSelector(getAdditionalNotes)
  // Notes of spaces alone count as none, so such a card can still be closed.
  const hasNotes = notes.trim() !== ''
  const [isOpen, setOpen] = useState(false)
  const [isFocused, setFocused] = useState(false)
  const card = useRef<View>(null)
  const field = useRef<TextInput>(null)
  const olderErrors = useOlderErrors()

  useEffect(() => {
    if (!isFocused) return
    const frame = requestAnimationFrame(() => {
      // Needed for the pencil: the field is already on screen then, so autoFocus no longer acts.
      field.current?.focus()
      setTimeout(() => scrollToSection(listRef, card.current), SCROLL_DELAY_MS)
    })
    return () => cancelAnimationFrame(frame)
  }, [isFocused, listRef])

  function toggle() {
    easeInEaseOut()
    // A closed card opens, and an open one with notes stays open and gets the focus back. Only an
    // open card without notes closes.
    const staysInUse = !isOpen || hasNotes
    setOpen(staysInUse)
    setFocused(staysInUse)
  }

  function type(text: string) {
    const words = text.trim()
    // The check uses the trimmed text, or nobody could type the space between two words. Gate
    // followed by a space passes, but Gate 4 is refused, and the stored text becomes Gate without
    // its space. Blank text is accepted, so the field can be emptied.
    const isAccepted = words === '' || ONLY_ENGLISH_ALPHABETS_REGEX.test(words)
    dispatch(updateAdditionalNotes({ notes: isAccepted ? text : notes.trim() }))
  }

  function enter() {
    setFocused(true)
    // Must happen on focus, before a check can fail while the customer is typing.
    olderErrors.note()
  }

  function leave() {
    setFocused(false)
    olderErrors.clear()
    sendToAllButFirebase(EventNames.specialInstructionsAdded, { notedAdded: notes })
  }

  const question = <Text style={styles.question}>{QUESTION}</Text>
  // Notes take precedence over the open state: with notes the pencil shows whether the card is
  // open or closed.
  const Sign = hasNotes ? Pencil : isOpen ? ChevronUp : Plus
  const sign = <Sign size={H(20)} color={Colors.green120} />
  // The outer view must not be collapsed, because its ref is what scrollToSection receives.
  return (
    <View ref={card} collapsable={false} style={[styles.card, isOpen && isFocused && styles.inUse]}>
      {isOpen ? (
        <View style={styles.header}>
          {question}
          <BasePressable
            accessibilityLabel={hasNotes ? 'Edit the instructions' : 'Close the instructions'}
            hitSlop={14}
            onPress={toggle}
          >
            {sign}
          </BasePressable>
        </View>
      ) : (
        <BasePressable testID="add-notes" aria-expanded={false} onPress={toggle} customStyle={styles.header}>
          {question}
          {sign}
        </BasePressable>
      )}
      {isOpen && (
        <BaseTextInput
          ref={field}
          multiline
          autoFocus
          accessibilityLabel={QUESTION}
          testID="notes-addition"
          value={notes}
          onChangeText={type}
          onFocus={enter}
          onBlur={leave}
          customStyle={styles.field}
        />
      )}
    </View>
  )
}

/** Each failed check raises the count, or gives a patient a new record of errors. */
const reportsIn = (state: RootState) => [
  state.newCart.count,
  ...selectAllPatients(state).map(({ errors }) => errors),
]

/**
 * When the customer leaves the field, the screen's errors are cleared. But on phones, a failed check first writes its
 * error, and only then takes the focus from the field. That error must stay.
 */
function useOlderErrors() {
  const store = useStore<RootState>()
  // Stays undefined until the first focus, which equals no list of reports, so a clear without a
  // note leaves the errors alone.
  const noted = useRef<unknown[]>(undefined)
  return {
    note() {
      noted.current = reportsIn(store.getState())
    },
    clear() {
      // Entries are compared by identity, so a new record of errors counts as a new report even if
      // its texts are the same. If the count was 2 on focus and is 3 on blur, a check has failed
      // in between, and nothing is cleared.
      if (shallowEqual(noted.current, reportsIn(store.getState()))) store.dispatch(resetPatientErrors())
    },
  }
}

/**
 * The card always has a border, white on white, so that inUse changes only its colour and the
 * content doesn't shift.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: H(16),
    borderWidth: 1,
    borderColor: Colors.white,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 10px ${withOpacity(Colors.black, 0.08)}`,
  },
  inUse: { borderColor: Colors.orange100 },
  header: {
    minHeight: H(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(12),
    paddingHorizontal: H(16),
  },
  question: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: H(14) },
  field: {
    minHeight: H(84),
    maxHeight: H(140),
    marginHorizontal: H(16),
    marginBottom: H(16),
    padding: H(12),
    // In a field of several lines, an iPhone adds its own padding at the top.
    paddingTop: H(12),
    borderRadius: H(10),
    backgroundColor: Colors.grey05,
    color: Colors.grey100,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    textAlignVertical: 'top',
  },
})
