import type { ReactNode } from 'react'

/**
 * Around all screens. Where the finger came down last, a screen or tab that has just opened takes no tap: the second one
 * of a double tap was meant for the opener. Anywhere else it is taken at once.
 */
export type ScreenShieldProps = { children: ReactNode }

/** How far apart the two taps of a finger may fall. */
export const REACH = 40
