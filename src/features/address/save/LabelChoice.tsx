/*
 * Lets the customer save an address as Home or Other. The label lives in the form that is handed
 * in: a press goes through `choose` to the form's `change`, and the label that comes back in
 * `fields` decides what is drawn. Under Other, the Home chip gives way to a text field, which an
 * effect focuses after a wait.
 */
import type { RefObject } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { House } from '@/features/address/pictures/addressIcons'
import type { AddressLabel } from '@/features/address/save/addressForm'
import type { AddressForm } from '@/features/address/save/useAddressForm'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { roundChips, TapSelect } from '@/ui/buttons/TapSelect'
import { AppError } from '@/ui/inputs/AppError'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pin } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * `Sign` has a capital letter because JSX would take a lower-case name for a built-in element.
 */
const optionOf = (value: AddressLabel, label: string, Sign: typeof Pin) => ({
  value,
  label,
  activeIcon: <Sign size={18} color={Colors.orange140} />,
  inactiveIcon: <Sign size={18} color={Colors.slate} />,
})

const HOME = optionOf('home', 'Home', House)
const OTHER = optionOf('other', 'Other', Pin)

/** Waits until the form has scrolled. */
const FOCUS_AFTER_MS = system.os === 'ios' ? 600 : 200

type LabelChoiceProps = {
  form: AddressForm
  /**
   * Holds null while Home is chosen, as the input is mounted for Other alone.
   */
  field: RefObject<TextInput | null>
  /**
   * Runs at a press on Home or Cancel, before the label changes.
   */
  onHome: () => void
  /**
   * Runs from the effect, after the label has become "other", so a change that didn't come from a
   * press here counts too.
   */
  onOther: () => void
}

export function LabelChoice({ form, field, onHome, onOther }: LabelChoiceProps) {
  const { fields, errors, hasHome, change } = form
  const isOther = fields.label === 'other'
  // Depends on `isOther` alone, so typing a label doesn't start the timer again. If the customer
  // goes back to Home or leaves during the wait, the cleanup cancels the focus.
  useUpdateEffect(() => {
    if (!isOther) return
    onOther()
    const timer = setTimeout(() => field.current?.focus(), FOCUS_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isOther])

  function choose(label: AddressLabel) {
    if (label === 'home') onHome()
    // Both fields change together, so a label typed under Other doesn't survive a switch to Home
    // and back.
    change({ label, otherLabel: '' })
  }

  // With Other chosen, Cancel is the way back to Home, and it is missing if the customer already
  // has a home.
  return (
    <View>
      <Text style={styles.heading}>Save as</Text>
      <View style={styles.row}>
        <TapSelect
          options={isOther ? [OTHER] : [HOME, OTHER]}
          value={[{ value: fields.label }]}
          onUpdate={([chosen]) => chosen && choose(chosen.value)}
          {...roundChips}
          wrapperStyle={styles.chips}
        />
        {isOther && (
          <InputWithIconAndLabel
            ref={field}
            size="small"
            accessibilityLabel="Label"
            placeholder="Enter label (e.g. Office)"
            value={fields.otherLabel}
            onChangeText={otherLabel => change({ otherLabel })}
            customStyle={styles.field}
            customInputStyle={styles.fieldText}
          />
        )}
      </View>
      {isOther && !hasHome && (
        <BasePressable hitSlop={8} onPress={() => choose('home')} customStyle={styles.cancel}>
          <Text style={styles.cancelText}>Cancel</Text>
        </BasePressable>
      )}
      <AppError error={errors.label} />
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { marginLeft: H(8), fontFamily: Fonts.manropeMedium, fontSize: H(12), color: Colors.grey80 },
  row: { flexDirection: 'row', alignItems: 'center', gap: H(10), marginTop: 6 },
  chips: { gap: H(10), marginTop: 0, paddingBottom: 0 },
  field: { flex: 1, width: 'auto' },
  fieldText: { paddingRight: 0, paddingVertical: 0, fontSize: H(12) },
  cancel: { alignSelf: 'flex-end', padding: 8 },
  cancelText: { fontFamily: Fonts.manropeBold, fontSize: H(13), color: Colors.deepGreen100 },
})
