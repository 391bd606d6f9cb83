import { Children, type ReactNode } from 'react'
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { handleFontWeightForTextStyles } from '@/ui/text/textStyle'

const BAR = '|'

const hasBar = (node: ReactNode): boolean =>
  typeof node === 'string' ? node.includes(BAR) : Array.isArray(node) && node.some(hasBar)

/**
 * In Manrope a "|" looks like an "I". So it is drawn as a divider: paler than the text around it, and in a font with a
 * thin, long bar. Screen readers still read one text. Give the text around it a `lineHeight`: otherwise Android makes
 * room for the deeper lower edge of the other font.
 */
export function withThinBars(children: ReactNode, style: StyleProp<TextStyle>): ReactNode {
  if (!hasBar(children)) return children
  const { color = Colors.grey100 } = StyleSheet.flatten(style)
  const look = [face, { color: withOpacity(String(color), 0.4) }]
  const bar = (index: number) => (
    <Text key={index} style={look}>
      {BAR}
    </Text>
  )
  return Children.map(children, child =>
    typeof child === 'string'
      ? child.split(BAR).flatMap((text, index) => (index === 0 ? [text] : [bar(index), text]))
      : child,
  )
}

const face = handleFontWeightForTextStyles({ fontFamily: Fonts.montserratRegular })
