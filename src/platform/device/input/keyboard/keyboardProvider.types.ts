import type { ReactNode } from 'react'

/** Lets screens move with the keyboard where the system doesn't move them by itself. */
export type KeyboardProviderProps = { children: ReactNode }
