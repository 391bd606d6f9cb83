import type { ReactNode } from 'react'

/** Fills its parent. Views that follow the finger work only somewhere below it. */
export type GestureRootProps = { children: ReactNode }
