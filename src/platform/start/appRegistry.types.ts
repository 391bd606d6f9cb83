import type { ComponentType } from 'react'

/** What the system hands to the root component. */
export type StartProps = {
  /** The system started the app in the background, for a push message, and shows no screen. */
  isHeadless?: boolean
}

export type AppRegistry = { register(name: string, root: ComponentType<StartProps>): void }
