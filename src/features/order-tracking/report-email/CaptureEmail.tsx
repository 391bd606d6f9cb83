/*
 * Holds the field for the report address, checks what was typed and saves it through the parent's
 * updateEmail. The typed text and the error line live here, while the loading flag belongs to the
 * parent and comes back as a prop that locks the form. Without a known address the field has a
 * joined Submit button; otherwise Cancel and Update stand below it.
 */
import { useState, type Ref } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { compareStrings, isValidEmail, stripAndLowerCase, stripString } from '@/core/text'
import {
  EmailActions,
  EmailButton,
  EmailCard,
  EmailLink,
} from '@/features/order-tracking/report-email/EmailCard'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { AppError } from '@/ui/inputs/AppError'
import { fieldBorder, placeholderColor } from '@/ui/inputs/fieldBorder'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { useOneAtATime } from '@/ui/useOneAtATime'

const NOT_AN_ADDRESS = 'Please use a valid email address'

type CaptureEmailProps = {
  /** The address that is known, if any. */
  email?: string | null
  /** Saves an address. Returns nothing when it is saved, or else "In Progress" or the error's text. */
  updateEmail: (email: string) => Promise<string | null | undefined>
  /** Called with the saved address, or with none. */
  closeCaptureEmail: (email?: string) => Promise<unknown>
  /**
   * Set to true before saving and back to false here only when an error's text comes back. After a
   * success or "In Progress" the flag is left to the parent.
   */
  setIsLoading: (isLoading: boolean) => void
  isLoading?: boolean
  /** An error from outside. */
  errorsInAPI?: string
  /** Called without a value at each change in the field. */
  setError?: () => void
  field?: Ref<TextInput>
}

/** Asks where the reports should go. */
export function CaptureEmail(props: CaptureEmailProps) {
  const { email, updateEmail, closeCaptureEmail, field } = props
  const { setIsLoading, isLoading = false, errorsInAPI = '' } = props
  // Undefined until the first change. An emptied field is '' and not undefined, so the known
  // address doesn't jump back in while the customer is clearing it.
  const [typed, setTyped] = useState<string>()
  const [error, setErrorLine] = useState(errorsInAPI)
  // The outside error seen last, kept to notice when the prop changes.
  const [lastOutside, setLastOutside] = useState(errorsInAPI)
  const [isFocused, setFocused] = useState(false)
  // The busy flag is ignored, since isLoading already drives what the form shows.
  const [, runOnce] = useOneAtATime()

  // Setting state during rendering makes React render again at once, so no outdated line is shown.
  // An outside error that becomes empty is only remembered: it must not wipe a message set here,
  // such as the one about an invalid address.
  if (errorsInAPI !== lastOutside) {
    setLastOutside(errorsInAPI)
    if (errorsInAPI) setErrorLine(errorsInAPI)
  }

  // The typed text stays, even if the known address changes.
  const text = typed ?? email ?? ''
  const isFirstEntry = !stripString(email)

  function change(next: string) {
    setTyped(next)
    setErrorLine('')
    props.setError?.()
  }

  // Spaces at the end are cut before the check, so they alone don't make an address invalid. The
  // same cleaned address is saved and given to closeCaptureEmail, so the parent hears exactly what
  // was sent.
  async function submit() {
    if (!isValidEmail(text.trimEnd())) return setErrorLine(NOT_AN_ADDRESS)
    setIsLoading(true)
    const address = stripAndLowerCase(text) ?? ''
    const answer = await updateEmail(address)
    if (!answer) return closeCaptureEmail(address)
    if (answer === 'In Progress') return
    setErrorLine(answer)
    setIsLoading(false)
  }

  // Submit is never disabled for an empty field; pressing it then shows the error line. Update is
  // disabled while the text is empty or matches the known address.
  const button = (label: string, disabled: boolean) => (
    <EmailButton
      label={label}
      disabled={disabled}
      isLoading={isLoading}
      isJoined={isFirstEntry}
      onPress={() => runOnce(submit)}
    />
  )

  return (
    <EmailCard>
      <View>
        <View style={[styles.row, fieldBorder({ isFocused, isWrong: Boolean(error) })]}>
          <BaseTextInput
            ref={field}
            accessibilityLabel="Email id"
            aria-invalid={Boolean(error)}
            placeholder="Please enter your email id"
            placeholderTextColor={placeholderColor}
            value={text}
            onChangeText={change}
            editable={!isLoading}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="email"
            textContentType="emailAddress"
            customStyle={styles.field}
          />
          {isFirstEntry && button('Submit', false)}
        </View>
        <AppError testID="email-error" error={error} />
      </View>
      {!isFirstEntry && (
        <EmailActions>
          {/* While an address is being saved, the customer can't cancel. */}
          <EmailLink label="Cancel" disabled={isLoading} onPress={() => void closeCaptureEmail()} />
          {button('Update email', !stripString(text) || compareStrings(text, email))}
        </EmailActions>
      )}
    </EmailCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 10, backgroundColor: Colors.white, overflow: 'hidden' },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    paddingHorizontal: H(12),
    color: Colors.grey100,
    fontFamily: Fonts.montserratMedium,
    fontSize: H(13),
  },
})
