import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { DesignTokens } from '@/ui/kit/tokens'
import { moderateHorizontalScale, moderateVerticalScale, pressHeight } from '@/ui/scale'

export type FieldLook = {
  size?: 'small' | 'medium' | 'extra-medium'
  /** Also keeps the text clear of the icon. */
  leftIconVisible?: boolean
  rightIconVisible?: boolean
  /** "assistive" is a short text, such as a unit, that stands closer to the edge. */
  leftIconType?: 'icon' | 'assistive'
  rightIconType?: 'icon' | 'assistive'
  isFocused: boolean
  isWrong: boolean
}

export function createFieldStyles({ core }: DesignTokens, look: FieldLook) {
  const { Color } = core
  const restingBorder = look.isWrong ? Color.Red['Red-100'] : Color.Grey['Grey-20']
  const corner = moderateHorizontalScale(look.size === 'small' ? 8 : 12)
  const inset = (iconType?: 'icon' | 'assistive') =>
    moderateHorizontalScale(iconType === 'assistive' ? 8 : 16)
  return StyleSheet.create({
    container: { width: '100%', alignItems: 'center' },
    labelRow: {
      alignSelf: 'stretch',
      marginBottom: moderateVerticalScale(4),
      marginLeft: moderateHorizontalScale(8),
    },
    label: {
      color: Color.Grey['Grey-80'],
      fontFamily: Fonts.manropeMedium,
      fontSize: moderateHorizontalScale(12),
      lineHeight: moderateVerticalScale(16),
    },
    required: {
      color: Color.Red['Red-100'],
      fontFamily: Fonts.montserratMedium,
      fontSize: moderateHorizontalScale(12),
      lineHeight: moderateVerticalScale(16),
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
    errorRow: { alignSelf: 'flex-start', marginHorizontal: moderateHorizontalScale(8) },
    leftIcon: { alignItems: 'flex-start' },
    rightIcon: { flex: 1, alignItems: 'flex-end' },
    text: {
      width: look.rightIconVisible ? '86%' : '100%',
      paddingLeft: look.leftIconVisible ? moderateHorizontalScale(16) : 0,
      paddingRight: moderateHorizontalScale(look.rightIconVisible ? 16 : 8),
      ...(look.rightIconVisible && { paddingVertical: 0 }),
      color: Colors.grey100,
      fontFamily: Fonts.montserratMedium,
      fontSize: moderateHorizontalScale(14),
      fontStyle: 'normal',
      letterSpacing: 0,
      textAlignVertical: 'center',
    },
  })
}

const HEIGHTS = { small: 40, 'extra-medium': 42, medium: 48 }
