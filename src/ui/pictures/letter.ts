import type { ReactNode } from 'react'

/** The properties that have a `Text` show a letter of the signs' font on top of others. */
export const letter = (character: string, below?: ReactNode) => ({
  children: below ? [below, character] : character,
})
