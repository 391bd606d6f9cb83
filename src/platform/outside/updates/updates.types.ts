export type UpdatePackage = {
  isPending: boolean
  failedInstall: boolean
  isMandatory: boolean
  appVersion: string
  description?: string
}

/** Restart at once, or after the customer has been away for long: when they return, or while they are away. */
export type InstallMode = 'immediate' | 'nextResume' | 'nextSuspend'

/** The codes that an install reports while it runs. */
export const UPDATE_STATUS = { installed: 1, downloading: 7, installing: 8 } as const
export type UpdateStatus = (typeof UPDATE_STATUS)[keyof typeof UPDATE_STATUS]

type InstallOptions = {
  mode: InstallMode
  /** Ask the user first, with the service's own dialog. */
  asksFirst?: boolean
  /** How often, and after which pause, an update that was rolled back may be tried again. */
  rollbackRetry: { delayHours: number; maxAttempts: number }
  onStatus(status: UpdateStatus): void
}

/** Replaces the app's script without the store. Only packages signed for our key are ever installed. */
export type OverTheAirUpdates = {
  check(): Promise<UpdatePackage | undefined>
  install(options: InstallOptions): Promise<void>
  restart(options?: { onlyIfPending?: boolean }): Promise<void>
  /** The update that is running now, undefined for the script the store delivered. */
  running(): Promise<{ description?: string } | undefined>
}
