import type { ReactNode } from 'react'

export type SafeAreaRootProps = { children: ReactNode }

/** What the system's bars cover when the app starts, for what is drawn outside the root. */
export type StartInsets = { top: number; bottom: number }
