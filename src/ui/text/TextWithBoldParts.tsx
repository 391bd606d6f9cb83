import type { StyleProp, TextStyle } from 'react-native'
import { Text, type TextProps } from '@/ui/text/Text'
import { withBoldTexts } from '@/ui/text/withBoldTexts'

type TextWithBoldPartsProps = Omit<TextProps, 'children'> & {
  sentence?: string
  boldTexts?: readonly string[]
  /** Must have a font and a colour, since a text within a text inherits neither. */
  boldStyle: StyleProp<TextStyle>
}

/** A configured sentence. The bold texts take the places of its placeholders in turn. */
export const TextWithBoldParts = ({ sentence, boldTexts, boldStyle, ...others }: TextWithBoldPartsProps) => (
  <Text {...others}>
    {withBoldTexts(sentence, boldTexts).map(({ text, isBold }, index) =>
      isBold ? (
        <Text key={index} style={boldStyle}>
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
)
