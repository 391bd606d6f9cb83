import type { ReactNode } from 'react'

/** The properties that make a `Text` show a letter of the signs' font, on top of other letters. */
export const letter = (character: string, below?: ReactNode) => ({
  children: below ? [below, character] : character,
})
