/*
 * Shows an error text below an input and has it announced to screen readers. The text is picked
 * first, then an effect announces it, and only after that does the component decide whether to
 * render anything. Colours come from the theme's tokens, and the caller's styles are applied last,
 * so they win.
 */
import { useEffect } from 'react'
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { accessibility } from '@/platform/device/input/accessibility'
import { Fonts } from '@/ui/kit/fonts'
import type { DesignTokens } from '@/ui/kit/tokens'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useDesignTokens } from '@/ui/theme'

type AppErrorProps = Pick<ViewProps, 'accessible' | 'accessibilityLabel' | 'accessibilityHint' | 'testID'> & {
  error?: string
  /** Shown when there is no `error`. */
  children?: string
  errorContainerStyle?: StyleProp<ViewStyle>
  errorTextStyle?: StyleProp<TextStyle>
}

export function AppError(props: AppErrorProps) {
  const { error, children, errorContainerStyle, errorTextStyle, ...others } = props
  const { getThemeAwareStyles } = useDesignTokens()
  // An empty error counts as none, so the children are shown in its place.
  const text = error || children
  // Runs when the text changes, not on each render, so a repeated render with the same message
  // stays silent. It stands before the early return because React needs the same hooks on every
  // render.
  useEffect(() => {
    if (text) accessibility.announce(text)
  }, [text])
  if (!text) return null
  const styles = getThemeAwareStyles(createStyles)
  return (
    <View accessibilityRole="alert" {...others} style={[styles.container, errorContainerStyle]}>
      <Text style={[styles.text, errorTextStyle]}>{text}</Text>
    </View>
  )
}

const createStyles = ({ core }: DesignTokens) =>
  StyleSheet.create({
    container: { marginTop: V(8) },
    text: {
      color: core.Color.Red['Red-100'],
      fontFamily: Fonts.montserratMedium,
      fontSize: H(12),
      fontStyle: 'normal',
      letterSpacing: 0,
      lineHeight: V(16),
    },
  })
