import type { ReactNode } from 'react'

/** Around each screen of a navigator: while it is hidden it stops redrawing, but keeps its state and listeners. */
export type FreezableScreenProps = { isHidden: boolean; children: ReactNode }
