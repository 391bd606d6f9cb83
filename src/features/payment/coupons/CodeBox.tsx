/*
 * Renders a controlled field for a coupon code, with a border and an ending that follow the state
 * of the box. The text and the state belong to the caller; just the focus is kept here. Typing and
 * clearing report a whole new box through onChange, while applying sends an event and calls
 * onApply, after which the caller moves the state on. The field is editable in the idle state
 * alone, so after an error Clear is the way back to typing.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CodeBoxState } from '@/features/payment/coupons/useApplyStep'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { AppError } from '@/ui/inputs/AppError'
import { fieldBorder, placeholderColor } from '@/ui/inputs/fieldBorder'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Cross } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * A change replaces the whole box, so onChange must be given both the text and the state. The
 * caller reads the code from its own box, which is why onApply takes none.
 */
type CodeBoxProps = { box: CodeBoxState; onChange: (box: CodeBoxState) => void; onApply: () => void }

/** Takes a code that the customer knows from elsewhere. */
export function CodeBox({ box: { text, state }, onChange, onApply }: CodeBoxProps) {
  // Affects looks alone: the border of the box and the colour of the Apply label.
  const [isFocused, setFocused] = useState(false)

  // The event goes out whenever the field gains focus, so coming back to the field sends it again.
  function focus() {
    setFocused(true)
    sendToAllServices(EventNames.couponSearchBarClicked)
  }

  // Serves both the Apply button and the keyboard's done key, so the two send the same event.
  function apply() {
    sendToAllServices(EventNames.applyCouponSearch)
    onApply()
  }

  // The submit behaviour keeps the field focused when the done key is pressed. The bold, spaced
  // code style is added once there is text, so the placeholder keeps the plain one. Exactly one
  // ending is shown for idle, loading and error, and the error line gets an empty text outside the
  // error state.
  return (
    <View style={styles.place}>
      <View style={[styles.box, fieldBorder({ isFocused, isWrong: state === 'error' })]}>
        <BaseTextInput
          accessibilityLabel="Enter coupon code"
          testID="enter-coupon-code"
          placeholder="Enter coupon code"
          placeholderTextColor={placeholderColor}
          value={text}
          onChangeText={typed => onChange({ text: typed, state })}
          editable={state === 'idle'}
          onFocus={focus}
          onBlur={() => setFocused(false)}
          onSubmitEditing={apply}
          submitBehavior="submit"
          returnKeyType="done"
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect={false}
          customStyle={[styles.field, text !== '' && styles.code]}
        />
        {state === 'idle' && (
          <BasePressable onPress={apply} customStyle={styles.end}>
            <Text style={[styles.apply, isFocused && styles.readyApply]}>Apply</Text>
          </BasePressable>
        )}
        {state === 'loading' && (
          <View style={styles.end}>
            <MiniLoader theme="orange" style={styles.loader} />
          </View>
        )}
        {state === 'error' && (
          <BasePressable
            accessibilityLabel="Clear"
            onPress={() => onChange({ text: '', state: 'idle' })}
            customStyle={styles.end}
          >
            <Cross size={H(20)} color={Colors.red100} />
          </BasePressable>
        )}
      </View>
      <AppError error={state === 'error' ? 'Discount coupon not valid' : ''} />
    </View>
  )
}

/**
 * The minimum width of 0 lets the field shrink beside the ending in the row. The endings share one
 * style and stretch to the height of the box, so the whole end of the row can be pressed.
 */
const styles = StyleSheet.create({
  place: { paddingHorizontal: H(16), paddingTop: V(16), paddingBottom: V(8) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: V(52),
    borderRadius: H(12),
    backgroundColor: Colors.white,
  },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingLeft: H(16),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    color: Colors.grey100,
  },
  code: { fontFamily: Fonts.manropeBold, letterSpacing: 0.8 },
  end: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    minWidth: H(52),
    paddingHorizontal: H(14),
  },
  apply: { fontFamily: Fonts.manropeExtraBold, fontSize: H(14), color: Colors.slate },
  readyApply: { fontFamily: Fonts.manropeExtraBold, color: Colors.orange100 },
  loader: { width: 30, height: 30 },
})
