/*
 * Draws a button from a shape, a label and optional icons. `createStyles` picks the colours and
 * the text size by type, takes the measures for the same shape from `buttonLayout`, and merges
 * both into one style sheet. The outer view casts the shadow; the pressable inside takes the press
 * and shows either the loader or the icons and the label.
 */
import { memo, useMemo, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable, PRESSED_AS_ONE, type BasePressableProps } from '@/ui/basics/BasePressable'
import { buttonLayout, buttonTestId, type ButtonShape, type ButtonType } from '@/ui/buttons/buttonLayout'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { DesignTokens } from '@/ui/kit/tokens'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useDesignTokens } from '@/ui/theme'

type AppButtonProps = ButtonShape &
  Omit<BasePressableProps, 'children' | 'customStyle' | 'testID' | 'accessibilityLabel'> & {
    label?: string
    leftIcon?: ReactNode
    rightIcon?: ReactNode
    /** Shows a loader in place of the label. Presses still count: only `disabled` stops them. */
    isLoading?: boolean
    buttonStyle?: StyleProp<ViewStyle>
    buttonContentWrapperStyle?: StyleProp<ViewStyle>
    shadowStyle?: StyleProp<ViewStyle>
  }

/** The button for new code. `type` gives it its look, `size` its width. */
export const AppButton = memo(function AppButton(props: AppButtonProps) {
  const { label, type, size, fluid, stretch, leftIcon, rightIcon, isLoading, ...rest } = props
  const { buttonStyle, buttonContentWrapperStyle, shadowStyle, ...others } = rest
  const { getThemeAwareStyles } = useDesignTokens()
  // Depends on the shape's four single values. An object built here would be new at each drawing,
  // and the style sheet would be made again each time. A change of theme gets in only through a
  // new `getThemeAwareStyles`.
  const styles = useMemo(
    () => getThemeAwareStyles(tokens => createStyles(tokens, { type, size, fluid, stretch })),
    [getThemeAwareStyles, type, size, fluid, stretch],
  )
  // What stands before `others` is a default that the caller can replace; what stands after it is
  // fixed. The accessibility label is set even while the loader hides the text, so a screen reader
  // can still name the button.
  return (
    <View style={[styles.shadow, shadowStyle]}>
      <BasePressable
        aria-busy={isLoading}
        hitSlop={type === 'ghost' ? 10 : undefined}
        {...others}
        accessibilityLabel={label}
        testID={buttonTestId(label)}
        customStyle={[styles.pressable, buttonStyle]}
      >
        {isLoading ? (
          <MiniLoader theme={type === 'primary' ? '' : 'orange'} style={styles.loader} />
        ) : (
          <View style={[styles.content, buttonContentWrapperStyle]}>
            {leftIcon && <View style={styles.leftIcon}>{leftIcon}</View>}
            <Text style={styles.label}>{label}</Text>
            {rightIcon && <View style={styles.rightIcon}>{rightIcon}</View>}
          </View>
        )}
      </BasePressable>
    </View>
  )
})

/**
 * Tertiary and ghost buttons have no entry and so cast no shadow.
 */
const SHADOWS: Partial<Record<ButtonType, string>> = {
  primary: `0px 9px 10px ${withOpacity(Colors.orange100, 0.2)}`,
  secondary: `0px 2px 6px ${withOpacity(Colors.black, 0.02)}`,
}

/**
 * Without a `border` the border's width is 0. Both numbers of `text` are design sizes that go
 * through `H` later, so they scale by the same rule.
 */
type Look = { fill: string; border?: string; ink: string; text: [size: number, height: number] }

function createStyles({ core }: DesignTokens, shape: ButtonShape) {
  const { Orange, White, Grey, Green } = core.Color
  const orange = Orange['Orange-100']
  const white = White['White-100']
  // The size can change the text too: a small ghost button has 12 on a line of 16, any other ghost
  // button 14 on 18.
  const looks: Record<ButtonType, Look> = {
    primary: { fill: orange, ink: white, text: [16, 20] },
    secondary: { fill: white, border: orange, ink: orange, text: [14, 18] },
    tertiary: {
      fill: white,
      border: Grey['Grey-20'],
      ink: Colors.slate,
      text: shape.size === 'large' ? [12, 16] : [16, 20],
    },
    ghost: { fill: white, ink: Green['Green-100'], text: shape.size === 'small' ? [12, 16] : [14, 18] },
  }
  const { fill, border, ink, text } = looks[shape.type ?? 'primary']
  const layout = buttonLayout(shape)
  // `layout` comes first because `label` below replaces its entry and has to take the old values
  // in again. The styles of the content, the icons and the loader come from `layout` unchanged.
  // Shadow and pressable share `frame`, so that they get the same measures.
  return StyleSheet.create({
    ...layout,
    shadow: {
      ...layout.frame,
      borderRadius: H(10),
      boxShadow: shape.type && SHADOWS[shape.type],
    },
    pressable: {
      ...PRESSED_AS_ONE,
      ...layout.frame,
      justifyContent: 'center',
      borderRadius: H(10),
      backgroundColor: fill,
      borderWidth: border ? 1 : 0,
      borderColor: border,
    },
    label: {
      ...layout.label,
      color: ink,
      fontFamily: Fonts.manropeExtraBold,
      fontSize: H(text[0]),
      lineHeight: H(text[1]),
    },
  })
}
