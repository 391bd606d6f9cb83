import type { ReactNode } from 'react'

/** The page's stylesheet draws it: here a letter would be part of what is selected, searched and copied. */
export const letter = (character: string, below?: ReactNode) => ({
  dataSet: { sign: character },
  children: below,
})
