import { use } from 'react'
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext'
import { system } from '@/platform/device/system'

/** The size of a text that names none, unless it stands within another. */
const USUAL_SIZE = 14

/** Draws a text as large as a phone would with the same setting. */
export function useUserTextSize(style: StyleProp<TextStyle>, atMost?: number | null): StyleProp<TextStyle> {
  const isWithinText = use(TextAncestorContext)
  const times = Math.min(system.fontScale, atMost || Infinity)
  if (times === 1) return style
  const { fontSize = isWithinText ? undefined : USUAL_SIZE, lineHeight } = StyleSheet.flatten(style) ?? {}
  return [
    style,
    fontSize !== undefined && { fontSize: fontSize * times },
    lineHeight !== undefined && { lineHeight: lineHeight * times },
  ]
}
