import type { StyleProp, TextStyle } from 'react-native'
import { Text, type TextProps } from '@/ui/text/Text'
import { withBoldTexts } from '@/ui/text/withBoldTexts'

type TextWithBoldPartsProps = Omit<TextProps, 'children'> & {
  sentence?: string
  boldTexts?: readonly string[]
  /** Names face and colour: a text within a text inherits neither. */
  boldStyle: StyleProp<TextStyle>
}

/** A configured sentence whose placeholders take the bold texts in turn. */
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
