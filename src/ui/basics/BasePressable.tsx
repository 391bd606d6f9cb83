import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { pressingProps } from '@/platform/device/input/pressing'

/** A state is told by `aria-checked`, `aria-busy` and the like: browsers don't read `accessibilityState`. */
export type BasePressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'accessibilityState'> & {
  customStyle?: StyleProp<ViewStyle>
  /** It doesn't fade under the finger. */
  noFeedback?: boolean
}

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
