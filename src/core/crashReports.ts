import { settings } from '@/core/settings'
import { crashReporting } from '@/platform/outside/analytics/crashReporting'

export function bugsnagStart(): void {
  if (settings.ENV === 'development') return
  try {
    crashReporting.start({ codeBundleId: '', metadata: { version: settings.APP_VERSION } })
  } catch {
    // The app starts without it.
  }
}

/** Reports a failure that was dealt with. Never hand over anything that a customer entered or is known by. */
export function reportError(error: unknown): void {
  crashReporting.notify(error instanceof Error ? error : new Error(JSON.stringify(error)))
}
