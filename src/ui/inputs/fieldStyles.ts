/*
 * Turns the settings and the state of a text field into one style sheet. `InputWithIconAndLabel`
 * calls it through its theme hook and calls it again when the focus, the error, the size or an
 * icon setting changes. Sizes pass through the scale helpers, and most colours come from the
 * tokens it is given.
 */
import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { DesignTokens } from '@/ui/kit/tokens'
import { H, V, pressHeight } from '@/ui/scale'

export type FieldLook = {
  size?: 'small' | 'medium' | 'extra-medium'
  /** Also keeps the text clear of the icon. */
  leftIconVisible?: boolean
  /**
   * Narrows the text to 86% of the box and drops its vertical padding. `FieldEntry` moves that
   * width to the view around the input, and the icon fills the space that is left.
   */
  rightIconVisible?: boolean
  /** "assistive" is a short text, such as a unit, that stands closer to the edge. */
  leftIconType?: 'icon' | 'assistive'
  rightIconType?: 'icon' | 'assistive'
  isFocused: boolean
  isWrong: boolean
}

/**
 * The border and the background follow different rules. With both focus and an error, the border
 * is orange, but the background keeps its pale red.
 */
export function createFieldStyles({ core }: DesignTokens, look: FieldLook) {
  const { Color } = core
  const restingBorder = look.isWrong ? Color.Red['Red-100'] : Color.Grey['Grey-20']
  // Shared by the shadow and the box, so that their corners match.
  const corner = H(look.size === 'small' ? 8 : 12)
  // An omitted type counts as "icon": 16 before scaling, against 8 for "assistive".
  const inset = (iconType?: 'icon' | 'assistive') => H(iconType === 'assistive' ? 8 : 16)
  return StyleSheet.create({
    container: { width: '100%', alignItems: 'center' },
    labelRow: {
      alignSelf: 'stretch',
      marginBottom: V(4),
      marginLeft: H(8),
    },
    label: {
      color: Color.Grey['Grey-80'],
      fontFamily: Fonts.manropeMedium,
      fontSize: H(12),
      lineHeight: V(16),
    },
    required: {
      color: Color.Red['Red-100'],
      fontFamily: Fonts.montserratMedium,
      fontSize: H(12),
      lineHeight: V(16),
    },
    shadow: { alignSelf: 'stretch', borderRadius: corner },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: pressHeight(HEIGHTS[look.size ?? 'medium']),
      paddingLeft: inset(look.leftIconType),
      paddingRight: inset(look.rightIconType),
      borderWidth: 1,
      borderStyle: 'solid',
      borderColor: look.isFocused ? Color.Orange['Orange-60'] : restingBorder,
      borderRadius: corner,
      backgroundColor: look.isWrong ? Colors.red05 : Colors.white,
      overflow: 'hidden',
    },
    errorRow: { alignSelf: 'flex-start', marginHorizontal: H(8) },
    leftIcon: { alignItems: 'flex-start' },
    rightIcon: { flex: 1, alignItems: 'flex-end' },
    text: {
      width: look.rightIconVisible ? '86%' : '100%',
      paddingLeft: look.leftIconVisible ? H(16) : 0,
      paddingRight: H(look.rightIconVisible ? 16 : 8),
      ...(look.rightIconVisible && { paddingVertical: 0 }),
      color: Colors.grey100,
      fontFamily: Fonts.montserratMedium,
      fontSize: H(14),
      fontStyle: 'normal',
      letterSpacing: 0,
      textAlignVertical: 'center',
    },
  })
}

/**
 * Minimum heights before `pressHeight`. A field without a size takes `medium`, so 48.
 */
const HEIGHTS = { small: 40, 'extra-medium': 42, medium: 48 }
