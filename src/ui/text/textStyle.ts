import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { isEmptyObject } from '@/ui/text/isEmptyObject'

const { defaults: DEFAULTS } = StyleSheet.create({
  defaults: { color: Colors.grey100, fontFamily: Fonts.montserratMedium },
})

const FONT_WEIGHTS: Record<string, TextStyle['fontWeight']> = {
  [Fonts.montserratMedium]: '500',
  [Fonts.montserratSemiBold]: '600',
  [Fonts.montserratBold]: '700',
  [Fonts.manropeMedium]: '500',
  [Fonts.manropeSemiBold]: '600',
  [Fonts.manropeBold]: '700',
  [Fonts.manropeExtraBold]: '800',
}

export const findFontWeight = (fontFamily?: string) => FONT_WEIGHTS[fontFamily ?? ''] ?? 'normal'

/**
 * Android finds a font by its family's name alone. iOS also needs the weight that belongs to the name. On iOS a style
 * without a family makes the text regular, so a later style has to name the family again.
 */
export function handleFontWeightForTextStyles(style: StyleProp<TextStyle>): TextStyle {
  const entry = Array.isArray(style) ? StyleSheet.flatten(style) : style
  if (!entry || isEmptyObject(entry)) return {}
  // A browser has a class for each style that stays the same object. It would write out a copy at every drawing.
  if (system.os !== 'ios' && !('fontWeight' in entry)) return entry as TextStyle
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
