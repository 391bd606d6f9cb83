import type { TextStyle } from 'react-native'
import { system } from '@/platform/device/system'
import { Text } from '@/ui/text/Text'

type WholeWordsProps = {
  text?: string | null
  /** The greatest width of a line. */
  room: number
  style: TextStyle & { fontSize: number }
}

/**
 * A text that grows with the user's text size, but only until its longest word fills the line. So no word is broken.
 */
export function WholeWords({ text, room, style }: WholeWordsProps) {
  const growthOf = (words?: string | null) => growthWithin(room, words, style.fontSize)
  const shown = growthOf(text) < LEAST_GROWTH ? text?.replace('@', '\n@') : text
  const growth = growthOf(shown)
  return (
    <Text
      maxFontSizeMultiplier={Math.max(1, growth)}
      style={[style, growth < 1 && { fontSize: style.fontSize * growth }]}
    >
      {shown}
    </Text>
  )
}

/**
 * By how much a text may grow, or has to shrink, so that its longest word has room. `lengthOf` counts a word's letters
 * of average width.
 */
export function growthWithin(
  room: number,
  text: string | null | undefined,
  fontSize: number,
  lengthOf = (word: string) => word.length,
): number {
  const longest = Math.max(1, ...(text ?? '').split(/\s/).map(lengthOf))
  return room / (longest * LETTER_WIDTH * fontSize)
}

/**
 * The average width of a word's letters, as a share of the font size. Some letters are wider, but no word has only
 * those.
 */
const LETTER_WIDTH = 0.62
/** If an e-mail address would grow less than this, it is broken into two lines. */
const LEAST_GROWTH = system.fontScale > 1 ? 1.2 : 0.85
