import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export const TURN_MS = 9_000

/** Turns without end. */
export type TurningProps = { isTurning: boolean; style: StyleProp<ViewStyle>; children: ReactNode }

/**
 * Rises from behind the next view, comes in front of it, settles and waits. Then it sinks back while it fades, and
 * begins again.
 */
export type RisingProps = {
  offsets: { start: number; high: number; settled: number; end: number }
  style: StyleProp<ViewStyle>
  children: ReactNode
}
