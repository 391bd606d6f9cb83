/*
 * Puts a label, a box with icons and a text entry, and an error line below one another. The
 * component holds a single state, whether the field has the focus. Together with the error, the
 * size and the icon settings this goes to `createFieldStyles`, which returns the styles for all
 * the parts. The same focus flag goes to `FieldEntry`, which hides its hint by it. The text itself
 * stays with the caller and passes through in `others`.
 */
import { useMemo, useState, type ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import type { BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { AppError } from '@/ui/inputs/AppError'
import { FieldEntry } from '@/ui/inputs/FieldEntry'
import { createFieldStyles, type FieldLook } from '@/ui/inputs/fieldStyles'
import { Colors } from '@/ui/kit/colors'
import { Text } from '@/ui/text/Text'
import { useDesignTokens } from '@/ui/theme'

/**
 * `isFocused` and `isWrong` are left out because the component works them out itself.
 */
type InputWithIconAndLabelProps = BaseTextInputProps &
  Omit<FieldLook, 'isFocused' | 'isWrong'> & {
    label?: string
    /**
     * Adds a red star inside the label's text, so without a label there is no star. It checks
     * nothing.
     */
    required?: boolean
    /** Replaces the look of the label. */
    labelStyle?: StyleProp<TextStyle>
    labelContainerStyle?: StyleProp<ViewStyle>
    /**
     * Drawn only if `leftIconVisible` is set as well. The same goes for the right icon and its
     * flag.
     */
    leftIcon?: ReactNode
    rightIcon?: ReactNode
    /** Marks the field; `showTextError` writes it under the field as well. */
    error?: string
    showTextError?: boolean
    shadow?: boolean
    /** The style of the whole component. The next two are for the box and for the text in it. */
    customStyle?: StyleProp<ViewStyle>
    customInputContainerStyle?: StyleProp<ViewStyle>
    customInputStyle?: StyleProp<TextStyle>
  }

/** A text field that brings its own label, icons and error. In a `FormField`, take `AppInput`. */
export function InputWithIconAndLabel(props: InputWithIconAndLabelProps) {
  const { label, required, labelStyle, labelContainerStyle, ...field } = props
  // The props are split in steps, so that only what belongs to the text entry remains in `others`.
  const { leftIcon, leftIconVisible, leftIconType, rightIcon, rightIconVisible, rightIconType, ...rest } =
    field
  // `onFocus` and `onBlur` are taken out because the component sets its own handlers, which then
  // call these.
  const { size, error, showTextError, shadow, onFocus, onBlur, ...more } = rest
  const { customStyle, customInputContainerStyle, customInputStyle, ...others } = more

  const { getThemeAwareStyles } = useDesignTokens()
  const [isFocused, setFocused] = useState(false)
  // An empty string counts as no error.
  const isWrong = Boolean(error)
  // The dependencies are single values, since an object such as `icons` is new on each render and
  // would defeat the memo. A change from one error text to another keeps the styles, as `isWrong`
  // stays true.
  const styles = useMemo(() => {
    const icons = { leftIconVisible, leftIconType, rightIconVisible, rightIconType }
    return getThemeAwareStyles(tokens => createFieldStyles(tokens, { ...icons, size, isFocused, isWrong }))
  }, [
    getThemeAwareStyles,
    leftIconVisible,
    leftIconType,
    rightIconVisible,
    rightIconType,
    size,
    isFocused,
    isWrong,
  ])

  // `others` is spread after the accessibility label and the hint's colour, so callers can replace
  // these two, but before the handlers and `customStyle`, which they can't.
  return (
    <View style={[styles.container, customStyle]}>
      {Boolean(label) && (
        <View style={[styles.labelRow, labelContainerStyle]}>
          <Text numberOfLines={2} style={labelStyle ?? styles.label}>
            {label}
            {required && <Text style={styles.required}>*</Text>}
          </Text>
        </View>
      )}
      <ShadowContainer disabled={!shadow} style={styles.shadow}>
        <View style={[styles.box, customInputContainerStyle]}>
          {leftIconVisible && leftIcon && <View style={styles.leftIcon}>{leftIcon}</View>}
          <FieldEntry
            isFocused={isFocused}
            accessibilityLabel={label}
            placeholderTextColor={Colors.grey40}
            {...others}
            onFocus={event => {
              setFocused(true)
              onFocus?.(event)
            }}
            onBlur={event => {
              setFocused(false)
              onBlur?.(event)
            }}
            customStyle={[styles.text, customInputStyle]}
          />
          {rightIconVisible && rightIcon && <View style={styles.rightIcon}>{rightIcon}</View>}
        </View>
      </ShadowContainer>
      {showTextError && <AppError error={error} errorContainerStyle={styles.errorRow} />}
    </View>
  )
}
