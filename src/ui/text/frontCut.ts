import type { TextStyle } from 'react-native'

/**
 * For a text of one line that is cut at its beginning if it is too long: its style, and the sign that it starts with.
 * On phones `ellipsizeMode="head"` is enough.
 */
export const FRONT_CUT: { style: TextStyle; start: string } = { style: {}, start: '' }
