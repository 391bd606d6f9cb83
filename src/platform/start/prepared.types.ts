import type { ReactNode } from 'react'

/** Content that may be drawn out of sight before it is needed, so that it can show within a frame. */
export type PreparedProps = { isShown: boolean; children: ReactNode }
