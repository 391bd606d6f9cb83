import type { StyleProp, TextStyle } from 'react-native'

/** Phones draw every text in the user's text size by themselves. */
export const useUserTextSize = (style: StyleProp<TextStyle>, _atMost?: number | null): StyleProp<TextStyle> =>
  style
