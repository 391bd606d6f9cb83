import type { ReactNode } from 'react'

export type SafeAreaRootProps = { children: ReactNode }

/** The heights of the system's bars when the app starts, for views outside the root. */
export type StartInsets = { top: number; bottom: number }
