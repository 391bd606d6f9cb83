/*
 * Lets a customer ask for a call back with a contact number, an optional prescription and the
 * button that places the request. Typing and pressing go to handlers of `flow`, and each part
 * reads back through `useHelpState` just the pieces of state it shows. The values therefore live
 * in the flow, and the one thing kept here is whether the number field has the focus. The form
 * checks nothing itself: an error of the number arrives as state, like the number.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import { useHelpState } from '@/features/assisted-purchase/flow/useHelpFlow'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { AppError } from '@/ui/inputs/AppError'
import { fieldBorder } from '@/ui/inputs/fieldBorder'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { DocumentIcon, PaperClip } from '@/ui/pictures/fileIcons'
import { Cross } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

export function CallBackForm({ flow }: { flow: HelpFlow }) {
  // Drives the button's loading state. The button hands over neither number nor file, because the
  // flow already holds both.
  const isPlacingRequest = useHelpState(flow, state => state.isPlacingRequest)
  return (
    <View style={styles.form}>
      <ContactNumber flow={flow} />
      <Attachment flow={flow} />
      <CustomButton
        primary
        fullWidth
        height={44}
        label="Place Request"
        isLoading={isPlacingRequest}
        onPress={flow.handlePlaceRequest}
      />
    </View>
  )
}

/**
 * The country code is plain text beside the input, so it is never part of `mobileNumber` or of the
 * text given to `handleNumberInput`.
 */
function ContactNumber({ flow }: { flow: HelpFlow }) {
  // A number that isn't set yet becomes an empty string, which keeps the input controlled from the
  // first render.
  const mobileNumber = useHelpState(flow, state => state.mobileNumber ?? '')
  // An empty string means that there is no error; the red border depends on exactly that
  // comparison.
  const mobileNumberError = useHelpState(flow, state => state.mobileNumberError)
  const [isFocused, setFocused] = useState(false)
  return (
    <View>
      <Text style={styles.label}>
        Contact Number <Text style={styles.required}>*</Text>
      </Text>
      <View style={[styles.box, fieldBorder({ isFocused, isWrong: mobileNumberError !== '' })]}>
        <Text style={styles.value}>+91</Text>
        <View style={styles.divider} />
        <BaseTextInput
          accessibilityLabel="Contact Number"
          placeholder="9876543210"
          placeholderTextColor={Colors.grey40}
          value={mobileNumber}
          onChangeText={flow.handleNumberInput}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          keyboardType="phone-pad"
          autoComplete="off"
          customStyle={[styles.value, styles.field]}
        />
      </View>
      <AppError error={mobileNumberError} errorTextStyle={styles.error} />
    </View>
  )
}

function Attachment({ flow }: { flow: HelpFlow }) {
  // A file that is still uploading wins over one attached earlier, so its name shows at once.
  const file = useHelpState(flow, state => state.fileOnItsWay ?? state.prescriptionFile)
  // The flow has to use `null` for "no upload". With `undefined` the line above would fall back to
  // the attached file, but this one would still report an upload.
  const isUploading = useHelpState(flow, state => state.fileOnItsWay !== null)
  if (!file)
    return (
      <View>
        <Text style={styles.label}>Do you have a prescription? (Optional)</Text>
        <BasePressable onPress={flow.handleAttachPrescription} customStyle={[styles.box, styles.empty]}>
          <Text style={[styles.value, styles.filling]}>Attach Prescription</Text>
          <PaperClip color={Colors.orange100} />
        </BasePressable>
      </View>
    )
  // The same box serves a running upload and a finished one, and just the label differs. The cross
  // is there in both cases, so `handleRemovePrescription` can be called while a file is on its
  // way.
  return (
    <View>
      <Text style={styles.label}>{isUploading ? 'Uploading..' : 'Prescription Attached'}</Text>
      <View style={[styles.box, styles.attached]}>
        <DocumentIcon size={20} color={Colors.green140} />
        <Text numberOfLines={1} ellipsizeMode="middle" style={[styles.value, styles.filling]}>
          {file.name}
        </Text>
        <BasePressable
          accessibilityLabel="Remove prescription"
          hitSlop={12}
          onPress={flow.handleRemovePrescription}
        >
          <Cross size={20} />
        </BasePressable>
      </View>
    </View>
  )
}

/**
 * `box` sets a border width but no colour. What is laid over it supplies that, such as `empty` or
 * `attached`, so these must come after `box` in the style arrays.
 */
const styles = StyleSheet.create({
  form: { gap: 20, marginTop: 20 },
  label: { marginBottom: 8, fontFamily: Fonts.manropeSemiBold, fontSize: 12, lineHeight: 16 },
  required: { color: Colors.red100, fontFamily: Fonts.manropeSemiBold },
  error: { fontFamily: Fonts.manropeMedium, fontSize: 12 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: 8,
    borderWidth: 1,
  },
  empty: { borderStyle: 'dashed', borderColor: Colors.grey40 },
  attached: { borderColor: Colors.green20, backgroundColor: Colors.green05 },
  value: { color: Colors.grey100, fontFamily: Fonts.manropeSemiBold, fontSize: 14 },
  filling: { flex: 1 },
  divider: { width: 1, height: 20, backgroundColor: Colors.grey20 },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, letterSpacing: 0.5 },
})
