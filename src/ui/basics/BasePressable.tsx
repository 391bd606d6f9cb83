import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { pressingProps } from '@/platform/device/input/pressing'

/** A state is told by `aria-checked`, `aria-busy` and the like: browsers don't read `accessibilityState`. */
export type BasePressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'accessibilityState'> & {
  customStyle?: StyleProp<ViewStyle>
  /** It doesn't fade under the finger. */
  noFeedback?: boolean
}

/**
 * In the style of whatever holds nothing else to press. A touch belongs to what lies under the finger as it begins: were
 * that a label which gives way to a loader before the finger is lifted, phones and browsers would drop the press.
 */
export const PRESSED_AS_ONE = { pointerEvents: 'box-only' } as const

/** All that can be pressed is made of this, or is a `Text` with `onPress`. */
export function BasePressable({ customStyle, noFeedback, ...others }: BasePressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...others}
      {...pressingProps(others)}
      style={({ pressed }) => [customStyle, pressed && !noFeedback && styles.pressed]}
    />
  )
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } })
