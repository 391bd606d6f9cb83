import { StyleSheet, type StyleProp, type TextStyle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SmallLinkProps = { title: string; testID: string; style?: StyleProp<TextStyle>; onPress: () => void }

/** A link within a `smallLine`. A finger can hit it, though it takes no more room than its text. */
export const SmallLink = ({ title, style, ...pressable }: SmallLinkProps) => (
  <BasePressable accessibilityRole="link" hitSlop={{ top: 12, bottom: 12, left: 2, right: 2 }} {...pressable}>
    <Text style={[smallLine.text, style, smallLine.link]}>{title}</Text>
  </BasePressable>
)

/** A line of small words and links. A link that doesn't fit goes to the next line as a whole. */
export const smallLine = StyleSheet.create({
  // As wide as a blank.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: H(3.5) },
  text: { color: Colors.grey80, fontSize: H(13), lineHeight: H(20) },
  link: { color: Colors.deepGreen100, fontFamily: Fonts.montserratSemiBold },
})
