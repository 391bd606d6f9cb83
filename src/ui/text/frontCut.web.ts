import type { TextStyle } from 'react-native'

/**
 * A browser cuts a text only where its line ends, and a line from right to left ends at the left. Without the mark for
 * text from left to right, such a line would show "1.site.in" as "site.in.1".
 */
export const FRONT_CUT: { style: TextStyle; start: string } = {
  style: { writingDirection: 'rtl' },
  start: '\u200e',
}
