import type { ReactNode } from 'react'

/**
 * Lies around all screens. After a screen or tab has opened, the place of the last touch takes no tap for a moment: the
 * second tap of a double tap was meant for the button that opened it. All other places take taps at once.
 */
export type ScreenShieldProps = { children: ReactNode }

/** The greatest distance between the two taps of a finger. */
export const REACH = 40
