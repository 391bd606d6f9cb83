import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { pressingProps } from '@/platform/device/input/pressing'

/** A state is told by `aria-checked`, `aria-busy` and the like: browsers don't read `accessibilityState`. */
export type BasePressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'accessibilityState'> & {
  customStyle?: StyleProp<ViewStyle>
  /** It doesn't fade under the finger. */
  noFeedback?: boolean
  /**
   * What it is about, when others on the screen have the same `accessibilityLabel`: a screen reader says it after that.
   * The words in sight stay in front, since people who speak to their phone say what they see.
   */
  subject?: string
}

/**
 * For the style of a button that holds nothing else to press. A touch belongs to the view under the finger as it
 * begins. If that is a label, and a loader replaces it before the finger is lifted, phones and browsers drop the press.
 */
export const PRESSED_AS_ONE = { pointerEvents: 'box-only' } as const

/** All that can be pressed is made of this, or is a `Text` with `onPress`. */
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
