import type { TextStyle } from 'react-native'
import { system } from '@/platform/device/system'
import { Text } from '@/ui/text/Text'

type WholeWordsProps = {
  text?: string | null
  /** How wide a line may be. */
  room: number
  style: TextStyle & { fontSize: number }
}

/** A text that grows with the user's text size as long as its longest word has room: none is torn. */
export function WholeWords({ text, room, style }: WholeWordsProps) {
  const growthOf = (words = '') =>
    room / (Math.max(1, ...words.split(/\s/).map(word => word.length)) * LETTER_WIDTH * style.fontSize)
  // A very long e-mail address takes two lines.
  const shown = growthOf(text ?? '') < LEAST_GROWTH ? text?.replace('@', '\n@') : text
  const growth = growthOf(shown ?? '')
  return (
    <Text
      maxFontSizeMultiplier={Math.max(1, growth)}
      style={[style, growth < 1 && { fontSize: style.fontSize * growth }]}
    >
      {shown}
    </Text>
  )
}

/** Of a letter's height. Single letters are wider, but no word consists of them. */
const LETTER_WIDTH = 0.62
/** Who wants large text gets it, on two lines if need be. */
const LEAST_GROWTH = system.fontScale > 1 ? 1.2 : 0.85
