import type { ReactNode } from 'react'
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { BasePressable, PRESSED_AS_ONE, type BasePressableProps } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppText } from '@/ui/text/AppText'

type SubmitButtonProps = Omit<BasePressableProps, 'children' | 'onPress' | 'customStyle'> & {
  buttonText?: string
  onSubmit?: () => void
  /** Shows a loader in place of the label and swallows presses. */
  isLoading?: boolean
  isSecondary?: boolean
  /** Draws the content in place of the label. */
  renderText?: () => ReactNode
  buttonStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A button that fills its place, and takes no press while it loads. A `FormScreen` ends in `FormSubmit`. */
export function SubmitButton(props: SubmitButtonProps) {
  const { buttonText, onSubmit, isLoading, disabled, isSecondary, ...rest } = props
  const { renderText, buttonStyle, textStyle, ...others } = rest
  const labelStyle = [
    styles.label,
    isSecondary && styles.secondaryLabel,
    disabled && styles.disabledLabel,
    textStyle,
  ]
  // The button is as tall as its place, which doesn't grow with the text.
  const label = () => (
    <AppText maxFontSizeMultiplier={1.5} style={labelStyle}>
      {buttonText}
    </AppText>
  )
  return (
    <BasePressable
      accessibilityLabel={buttonText}
      aria-busy={isLoading}
      {...others}
      disabled={disabled}
      onPress={() => !isLoading && onSubmit?.()}
      customStyle={[styles.button, isSecondary && styles.secondary, disabled && styles.disabled, buttonStyle]}
    >
      {isLoading ? <MiniLoader style={styles.loader} /> : (renderText ?? label)()}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  button: {
    ...PRESSED_AS_ONE,
    width: '100%',
    height: '100%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.orange100,
    ...elevationShadowStyle(3),
  },
  secondary: {
    backgroundColor: Colors.white,
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: Colors.green100,
    ...elevationShadowStyle(0),
  },
  disabled: { backgroundColor: Colors.ash, ...elevationShadowStyle(2) },
  label: { color: Colors.white, fontFamily: Fonts.montserratSemiBold, fontSize: 20, textAlign: 'center' },
  secondaryLabel: { color: Colors.green100 },
  disabledLabel: { color: Colors.slate },
  // The loader takes no more height than a label, so the button keeps its height.
  loader: { marginVertical: -24 },
})
