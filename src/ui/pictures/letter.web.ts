import type { ReactNode } from 'react'

/**
 * The page's stylesheet draws the letter: as a text it would be selected, searched and copied with the words around it.
 */
export const letter = (character: string, below?: ReactNode) => ({
  dataSet: { sign: character },
  children: below,
})
