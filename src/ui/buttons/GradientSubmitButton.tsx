/*
 * Draws a wide button with a gradient for its face and calls `onSubmit` when it is pressed. The
 * pressable outside carries the shadow, while the gradient inside has the padding and the least
 * height, and so makes the button as tall as its label needs.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { BasePressable, PRESSED_AS_ONE, type BasePressableProps } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type GradientSubmitButtonProps = Omit<BasePressableProps, 'children' | 'onPress' | 'customStyle'> & {
  buttonText: string
  onSubmit: () => void
  /** Shows a loader in place of the label; presses do nothing, so that no form is sent twice. */
  isLoading?: boolean
}

/** The button of the steps of signing in. New code takes `AppButton`. */
export function GradientSubmitButton(props: GradientSubmitButtonProps) {
  // `onPress` comes after `others`, so nothing passed in can get round the check for loading. The
  // button isn't disabled while it loads: the press arrives and is dropped.
  const { buttonText, onSubmit, isLoading, ...others } = props
  return (
    <BasePressable
      accessibilityLabel={buttonText}
      aria-busy={isLoading}
      {...others}
      onPress={() => !isLoading && onSubmit()}
      customStyle={styles.button}
    >
      <LinearGradient
        colors={[Colors.tangerine, Colors.apricot]}
        start={{ x: 0, y: 0.25 }}
        end={{ x: 0.5, y: 1 }}
        style={styles.face}
      >
        {isLoading ? <MiniLoader style={styles.loader} /> : <Text style={styles.label}>{buttonText}</Text>}
      </LinearGradient>
    </BasePressable>
  )
}

/**
 * The loader is as high as the face's least height, 48, so a button with a label of one line keeps
 * its height when loading starts.
 */
const styles = StyleSheet.create({
  button: {
    ...PRESSED_AS_ONE,
    width: '100%',
    borderRadius: 8,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(3),
  },
  face: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    paddingHorizontal: 16,
  },
  label: { color: Colors.white, fontFamily: Fonts.montserratSemiBold, fontSize: 16, textAlign: 'center' },
  loader: { width: 48, height: 48 },
})
