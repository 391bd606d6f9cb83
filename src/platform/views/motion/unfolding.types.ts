import type { ReactNode } from 'react'

/** Content that is there only while `isOpen`. It comes and goes with a movement; phones need `easeInEaseOut` for that. */
export type UnfoldingProps = { isOpen: boolean; children: ReactNode }
