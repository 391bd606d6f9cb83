/*
 * Draws a text field by handing `BaseTextInput` a list of styles chosen from the props. React
 * Native merges such a list from left to right, so the order sets the priority: the base look, the
 * height, the raised or disabled look, `width`, `noShadow`, and the caller's `style` last.
 */
import { StyleSheet, type DimensionValue, type StyleProp, type TextStyle } from 'react-native'
import { BaseTextInput, type BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'

type AppInputProps = Omit<BaseTextInputProps, 'customStyle' | 'placeholderTextColor'> & {
  style?: StyleProp<TextStyle>
  /**
   * Replaces the usual 90%. The check is against `undefined`, so a width of 0 counts too.
   */
  width?: DimensionValue
  /** Greys the field out. It can still be typed into: `editable` decides that. */
  disabled?: boolean
  /**
   * Stands after the disabled look in the list, so a disabled field without a shadow gets the
   * chalk border, not the silver one.
   */
  noShadow?: boolean
}

/** The text field for a `FormField`. Elsewhere `InputWithIconAndLabel` brings its own label, icons and error. */
export function AppInput({ style, width, disabled, noShadow, ...others }: AppInputProps) {
  return (
    <BaseTextInput
      {...others}
      placeholderTextColor={Colors.slate}
      customStyle={[
        styles.field,
        others.multiline ? styles.tall : styles.singleLine,
        disabled ? styles.disabled : styles.raised,
        width !== undefined && { width },
        noShadow && styles.flat,
        style,
      ]}
    />
  )
}

/**
 * A single line is fixed at 55 high, while a multiline field starts at 55 and grows with its text.
 */
const styles = StyleSheet.create({
  field: {
    width: '90%',
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: Colors.white,
    shadowColor: Colors.soot,
    color: Colors.black,
    fontFamily: Fonts.montserratMedium,
  },
  singleLine: { height: 55 },
  tall: { minHeight: 55 },
  disabled: { backgroundColor: Colors.mist, borderWidth: 1, borderColor: Colors.silver },
  raised: elevationShadowStyle(3),
  flat: { ...elevationShadowStyle(0), borderRadius: 8, borderWidth: 1, borderColor: Colors.chalk },
})
