import type { ComponentType } from 'react'

/** The values that the system hands to the root component. */
export type StartProps = {
  /** The system started the app in the background, for a push message, and shows no screen. */
  isHeadless?: boolean
  /** In a browser: the end of the page's address, from its "#" on. */
  anchor?: string
}

export type AppRegistry = { register(name: string, root: ComponentType<StartProps>): void }
