import type { ReactNode } from 'react'

/**
 * The page's stylesheet draws the letter. If it were a text, customers would select, search and copy it with the words
 * around it.
 */
export const letter = (character: string, below?: ReactNode) => ({
  dataSet: { sign: character },
  children: below,
})
