import type { TextStyle } from 'react-native'

/** A browser cuts a text only where its line ends, and a line from right to left ends at the left. */
export const FRONT_CUT: TextStyle = { writingDirection: 'rtl' }
