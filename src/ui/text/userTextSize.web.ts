import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { system } from '@/platform/device/system'

/** Draws a text as large as a phone would with the same setting. */
export function inUserTextSize(style: StyleProp<TextStyle>, atMost?: number | null): StyleProp<TextStyle> {
  const times = Math.min(system.fontScale, atMost || Infinity)
  if (times === 1) return style
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {}
  return [
    style,
    fontSize !== undefined && { fontSize: fontSize * times },
    lineHeight !== undefined && { lineHeight: lineHeight * times },
  ]
}
