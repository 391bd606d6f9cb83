/*
 * Two stateless pieces for working on a photo: a button that shows only an icon, and a cover with
 * a spinner. The caller decides when the button is disabled and when the cover is mounted.
 */
import type { ComponentType } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import type { IconProps } from '@/ui/pictures/Sign'

type ToolButtonProps = {
  label: string
  Icon: ComponentType<IconProps>
  disabled: boolean
  onPress: () => void
}

/**
 * `label` is never drawn, so screen readers alone tell what the button does.
 */
export const ToolButton = ({ label, Icon, disabled, onPress }: ToolButtonProps) => (
  <BasePressable
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    customStyle={[styles.tool, disabled && styles.disabled]}
  >
    <Icon size={28} color={Colors.white} />
  </BasePressable>
)

/** Covers a photo while the app reads or copies it, so that nobody can touch it. */
export const Working = () => (
  <View collapsable={false} style={styles.working}>
    <ActivityIndicator accessibilityLabel="Working on the photo" size="large" color={Colors.white} />
  </View>
)

/**
 * `inset: 0` stretches the cover over its parent, so it has to come after the photo there to lie
 * on top.
 */
const styles = StyleSheet.create({
  tool: { padding: 10 },
  disabled: { opacity: 0.4 },
  working: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'center',
    backgroundColor: withOpacity(Colors.grey160, 0.4),
  },
})
