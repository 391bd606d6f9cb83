import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { system } from '@/platform/system'
import { isEmptyObject } from '@/ui/text/isEmptyObject'

const DEFAULTS: TextStyle = { color: '#3c3c3c', fontFamily: 'Montserrat-Medium' }

const FONT_WEIGHTS: Record<string, TextStyle['fontWeight']> = {
  'Montserrat-Medium': '500',
  'Montserrat-SemiBold': '600',
  'Montserrat-Bold': '700',
  'Manrope-Medium': '500',
  'Manrope-SemiBold': '600',
  'Manrope-Bold': '700',
  'Manrope-ExtraBold': '800',
}

export const findFontWeight = (fontFamily?: string) => FONT_WEIGHTS[fontFamily ?? ''] ?? 'normal'

/**
 * Android finds the face by its family's name alone; iOS wants the weight that belongs to the name as well. There a
 * style without a family turns what comes before it regular: a later style has to name the family again.
 */
export function handleFontWeightForTextStyles(style: StyleProp<TextStyle>): TextStyle {
  const entry = Array.isArray(style) ? StyleSheet.flatten(style) : style
  if (!entry || isEmptyObject(entry)) return {}
  const { fontWeight: _dropped, ...kept } = entry as TextStyle
  return system.os === 'ios' ? { ...kept, fontWeight: findFontWeight(kept.fontFamily) } : kept
}

/** Later entries win: a list given as `style` comes after `customStyle`, a single record before it. */
export function composeTextStyle(
  style: StyleProp<TextStyle>,
  customStyle: StyleProp<TextStyle>,
): TextStyle[] {
  const entries = Array.isArray(style)
    ? [customStyle, ...(style as StyleProp<TextStyle>[])]
    : [style, customStyle]
  return [DEFAULTS, ...entries.map(handleFontWeightForTextStyles)]
}
