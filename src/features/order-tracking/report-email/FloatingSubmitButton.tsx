import type { ComponentProps } from 'react'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

type FloatingSubmitButtonProps = ComponentProps<typeof SubmitButton> & {
  disabledStyles?: StyleProp<ViewStyle>
  disabledTextStyles?: StyleProp<TextStyle>
}

/** The button at the foot of a sheet, on a white strip as wide as its room. */
export function FloatingSubmitButton(props: FloatingSubmitButtonProps) {
  const { isLoading, onSubmit, renderText, buttonStyle, textStyle, ...rest } = props
  const { disabledStyles, disabledTextStyles, ...others } = rest
  return (
    <View style={styles.strip}>
      <SubmitButton
        aria-busy={isLoading}
        {...others}
        onSubmit={() => !isLoading && onSubmit?.()}
        renderText={isLoading ? () => <MiniLoader style={styles.loader} /> : renderText}
        buttonStyle={[styles.button, others.disabled && disabledStyles, buttonStyle]}
        textStyle={[styles.text, others.disabled && disabledTextStyles, textStyle]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { width: '100%', justifyContent: 'flex-end', backgroundColor: Colors.white },
  button: { height: 'auto', minHeight: 48, borderRadius: 10, ...elevationShadowStyle(0) },
  text: { fontFamily: Fonts.montserratBold, fontSize: H(16) },
  loader: { width: 56, height: 56 },
})
