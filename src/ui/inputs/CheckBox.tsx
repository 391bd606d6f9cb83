/*
 * Draws a pressable row with an icon and a label. It keeps no state: the parent passes
 * `isSelected` and changes it in answer to `onPress`, and until then the icon stays as it is.
 * `buttonProps` is spread last onto the pressable, so it replaces whatever the component has set
 * there itself.
 */
import type { ReactNode } from 'react'
import { StyleSheet, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { V } from '@/ui/scale'
import { AppText } from '@/ui/text/AppText'

type CheckBoxProps = {
  isSelected?: boolean
  onPress?: () => void
  selectedIcon: PictureSource
  defaultIcon: PictureSource
  /**
   * A string is cut to one line and also read out by screen readers. A function draws its own
   * content, and then `buttonProps` has to bring the accessibility label.
   */
  label?: string | (() => ReactNode)
  labelStyle?: StyleProp<TextStyle>
  iconStyles?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  /**
   * A `customStyle` in here replaces the row's style together with `style`, as the two aren't
   * merged.
   */
  buttonProps?: BasePressableProps
  /**
   * Drops `onPress` and reports the state to screen readers. A handler in `buttonProps` still
   * runs.
   */
  isDisabled?: boolean
}

export function CheckBox(props: CheckBoxProps) {
  const { isSelected, onPress, selectedIcon, defaultIcon, label, isDisabled, buttonProps } = props
  return (
    <BasePressable
      accessibilityRole="checkbox"
      accessibilityLabel={typeof label === 'string' ? label : undefined}
      aria-checked={Boolean(isSelected)}
      aria-disabled={isDisabled}
      onPress={isDisabled ? undefined : onPress}
      customStyle={[styles.row, props.style]}
      {...buttonProps}
    >
      <Picture source={isSelected ? selectedIcon : defaultIcon} style={[styles.icon, props.iconStyles]} />
      {typeof label === 'function' ? (
        label()
      ) : (
        <AppText numberOfLines={1} ellipsizeMode="tail" style={[styles.label, props.labelStyle]}>
          {label}
        </AppText>
      )}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: V(20) },
  icon: { width: 30, height: 30, resizeMode: 'contain' },
  label: { flexShrink: 1, marginLeft: 14, fontSize: 16 },
})
