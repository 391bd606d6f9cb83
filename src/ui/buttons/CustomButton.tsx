import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentType } from 'react'
import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable, PRESSED_AS_ONE, type BasePressableProps } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

export type CustomButtonProps = Pick<BasePressableProps, 'subject'> & {
  label: string
  onPress?: () => void
  /** The first of `secondary`, `danger` and `primary` that is set gives the button its look. */
  secondary?: boolean
  danger?: boolean
  primary?: boolean
  fullWidth?: boolean
  /** Only a primary button takes it. */
  height?: number
  disabled?: boolean
  isLoading?: boolean
  /** Only a plain button takes them, one without any of the three looks above. */
  customStyles?: StyleProp<ViewStyle>
}

/** The button of the screens around the health profile. New code takes `AppButton`. */
export const CustomButton = (props: CustomButtonProps) => <ButtonFace {...props} Touchable={BasePressable} />

type ButtonFaceProps = CustomButtonProps & {
  Touchable: ComponentType<
    Pick<
      BasePressableProps,
      'accessibilityLabel' | 'subject' | 'aria-busy' | 'children' | 'customStyle' | 'disabled'
    > & { onPress?: () => void }
  >
}

/** The look of `CustomButton` and `PressableCustomButton`. `Touchable` receives the press. */
export function ButtonFace({ Touchable, ...props }: ButtonFaceProps) {
  const { label, subject, onPress, fullWidth, height, disabled = false, isLoading, customStyles } = props
  const look = lookOf(props)
  const { width, fill, ink, fontFamily } = LOOKS[look]
  const isPrimary = look === 'primary'
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={label}
      subject={subject}
      aria-busy={isLoading}
      customStyle={[
        styles.button,
        { width: fullWidth ? '100%' : width, minHeight: (isPrimary && height) || 40, backgroundColor: fill },
        isPrimary && disabled && styles.dimmed,
        look === 'plain' && customStyles,
      ]}
    >
      {isPrimary && (
        <LinearGradient
          colors={[Colors.orange80, Colors.orange100, Colors.orange100]}
          locations={[0, 0.5, 1]}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isLoading ? (
        <ActivityIndicator aria-hidden color={ink} />
      ) : (
        <Text style={[styles.label, { color: ink, fontFamily }]}>{label}</Text>
      )}
    </Touchable>
  )
}

const LOOKS = {
  secondary: { width: undefined, fill: Colors.grey100, ink: Colors.white, fontFamily: Fonts.manropeBold },
  danger: { width: undefined, fill: Colors.white, ink: Colors.red100, fontFamily: Fonts.manropeRegular },
  primary: { width: '58%', fill: Colors.orange100, ink: Colors.white, fontFamily: Fonts.manropeBold },
  plain: { width: '40%', fill: Colors.grey05, ink: Colors.grey100, fontFamily: Fonts.manropeBold },
} as const

function lookOf({ secondary, danger, primary }: CustomButtonProps): keyof typeof LOOKS {
  if (secondary) return 'secondary'
  if (danger) return 'danger'
  return primary ? 'primary' : 'plain'
}

const styles = StyleSheet.create({
  button: {
    ...PRESSED_AS_ONE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    paddingHorizontal: 8,
    // Seen only around a label of several lines.
    paddingVertical: 5,
  },
  dimmed: { opacity: 0.5 },
  label: { fontSize: 14, textAlign: 'center' },
})
