import type { ReactNode } from 'react'

/** Content that may be drawn before it is needed, while nobody sees it. So it can show within a frame. */
export type PreparedProps = { isShown: boolean; children: ReactNode }
