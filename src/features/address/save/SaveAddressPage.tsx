/*
 * Draws the form that completes a picked place with house details, a landmark and a label, above a
 * panel that holds the save button. The field values and errors live in useAddressForm, and the
 * same form object goes to useSaveAddress, so a failed save can write its errors back beside the
 * fields. Typing in a field replaces just that part of the form's state. The refs serve focus and
 * scrolling alone: LabelChoice gets callbacks that focus the address field or scroll to the end.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, View, type TextInput } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { BottomPanel } from '@/features/address/BottomPanel'
import { Hint, PlaceCard } from '@/features/address/PlaceCard'
import { LabelChoice } from '@/features/address/save/LabelChoice'
import { useAddressForm } from '@/features/address/save/useAddressForm'
import { useSaveAddress } from '@/features/address/save/useSaveAddress'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { AnimatedSubmitButton } from '@/ui/buttons/AnimatedSubmitButton'
import { AppError } from '@/ui/inputs/AppError'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { KeyboardAvoidingHOC } from '@/ui/inputs/KeyboardAvoidingHOC'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

/** The form for the parts of an address that the map can't know: house, landmark and label. */
function SaveAddressForm(screen: ScreenProps<'SaveAddressPage'>) {
  const { selectedAddress, fromScreen } = screen.route.params
  // This has to run before useSaveAddress, which reads the fields and writes the errors through
  // this object.
  const form = useAddressForm(screen.route.params)
  const { fields, errors, change } = form
  const { isBusy, save } = useSaveAddress(screen, form)
  const scroller = useRef<ScrollView>(null)
  const addressField = useRef<TextInput>(null)
  const labelField = useRef<TextInput>(null)
  // Does nothing while the ScrollView isn't mounted. LabelChoice can call it directly, but the
  // keyboard may shrink the form later than that, so the layout handler calls it again while the
  // label field has the focus.
  const showEnd = () => scroller.current?.scrollToEnd()

  return (
    <View style={styles.screen}>
      <TopNavigationBar showShadow={false} showProgress={false} />
      <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.grey20} />
      <ScrollView
        ref={scroller}
        // The keyboard shrinks the form only after the field has the focus.
        onLayout={() => labelField.current?.isFocused() && showEnd()}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <View style={styles.place}>
          <PlaceCard title={selectedAddress.title} description={selectedAddress.description} />
          <Hint numberOfLines={2}>A detailed address will help our Tervo reach your doorstep easily.</Hint>
        </View>
        <InputWithIconAndLabel
          ref={addressField}
          label="Address"
          required
          placeholder="House no. 34, Block A, Lotus Towers, 9th main road"
          value={fields.address}
          error={errors.address}
          aria-invalid={Boolean(errors.address)}
          onChangeText={address => change({ address })}
        />
        <InputWithIconAndLabel
          label="Landmark / Directions to reach (Optional)"
          placeholder="Red gate next to supermarket"
          value={fields.landmark}
          onChangeText={landmark => change({ landmark })}
        />
        <LabelChoice
          form={form}
          field={labelField}
          onHome={() => addressField.current?.focus()}
          onOther={showEnd}
        />
        <AppError error={errors.error} errorContainerStyle={styles.error} />
      </ScrollView>
      <BottomPanel>
        <AnimatedSubmitButton
          label={fromScreen === RouteNames.ADDRESSES ? 'Save Address' : 'Save Address and Proceed'}
          isLoading={isBusy}
          onPress={save}
        />
      </BottomPanel>
    </View>
  )
}

/**
 * The wrapping happens once, when the module loads. Wrapped anew in each render, the form would be
 * a new component type every time, and React would remount it and lose what was typed.
 */
export const SaveAddressPage = KeyboardAvoidingHOC(SaveAddressForm)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  form: { gap: 20, padding: H(16) },
  place: { gap: 12 },
  error: { marginTop: 0 },
})
