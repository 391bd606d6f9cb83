import type { TextStyle } from 'react-native'

/**
 * For a text of one line that loses its front when it is too long, as `ellipsizeMode="head"` alone does on phones: how it
 * looks, and what it begins with.
 */
export const FRONT_CUT: { style: TextStyle; start: string } = { style: {}, start: '' }
