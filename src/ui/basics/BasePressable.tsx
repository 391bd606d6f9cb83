import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

export type BasePressableProps = Omit<ComponentProps<typeof Pressable>, 'style'> & {
  customStyle?: StyleProp<ViewStyle>
}

export function BasePressable({ customStyle, ...others }: BasePressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...others}
      style={({ pressed }) => [customStyle, pressed && styles.pressed]}
    />
  )
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } })
