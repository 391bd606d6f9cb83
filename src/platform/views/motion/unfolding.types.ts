import type { ReactNode } from 'react'

/**
 * Content that exists only while `isOpen`. It comes and goes with a movement. For that, phones need `easeInEaseOut`.
 */
export type UnfoldingProps = { isOpen: boolean; children: ReactNode }
