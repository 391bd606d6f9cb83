import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { pressingProps } from '@/platform/device/input/pressing'

/** Use `aria-checked`, `aria-busy` and the like for a state: browsers don't read `accessibilityState`. */
export type BasePressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'accessibilityState'> & {
  customStyle?: StyleProp<ViewStyle>
  /** It doesn't fade under the finger. */
  noFeedback?: boolean
  /**
   * The thing that the button belongs to, if other buttons on the screen have the same `accessibilityLabel`. A screen
   * reader says it after the label. The words in sight come first, since people who speak to their phone say those.
   */
  subject?: string
}

/**
 * For the style of a button without other buttons inside. A touch belongs to the view in which it begins. If that is a
 * label, and a loader replaces it before the finger is lifted, phones and browsers lose the press.
 */
export const PRESSED_AS_ONE = { pointerEvents: 'box-only' } as const

/** Everything that customers can press is a `BasePressable`, or a `Text` with `onPress`. */
export function BasePressable({ customStyle, noFeedback, subject, ...others }: BasePressableProps) {
  const { accessibilityLabel: label } = others
  return (
    <Pressable
      accessibilityRole="button"
      {...others}
      accessibilityLabel={label && subject ? `${label}, ${subject}` : label}
      {...pressingProps(others)}
      style={({ pressed }) => [customStyle, pressed && !noFeedback && styles.pressed]}
    />
  )
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } })
