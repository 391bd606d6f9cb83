import type { TextStyle } from 'react-native'

/**
 * A browser cuts a text only where its line ends. A line that runs from right to left ends at the left. `start` marks
 * the text as running from left to right: without it, the line would show "1.site.in" as "site.in.1".
 */
export const FRONT_CUT: { style: TextStyle; start: string } = {
  style: { writingDirection: 'rtl' },
  start: '\u200e',
}
