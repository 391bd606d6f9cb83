import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export const TURN_MS = 9_000

/** Goes round and round. */
export type TurningProps = { isTurning: boolean; style: StyleProp<ViewStyle>; children: ReactNode }

/** Rises out of what follows it, comes in front of that, settles, waits and sinks back while it fades; then again. */
export type RisingProps = {
  offsets: { start: number; high: number; settled: number; end: number }
  style: StyleProp<ViewStyle>
  children: ReactNode
}
