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

/**
 * The app doesn't use this at present.
 * Reports a failure that the app has dealt with. Never add anything that a customer entered, or that tells who they
 * are.
 */
export function reportError(error: unknown): void {
  crashReporting.notify(error instanceof Error ? error : new Error(JSON.stringify(error)))
}

/**
 * Reports the place of an error, but not its words: they may quote the content of the screen, such as a report's
 * values.
 */
export function reportDrawingError(thrown: unknown, place: string, componentStack: string): void {
  const { name, message, stack = '' } = thrown instanceof Error ? thrown : new Error()
  const frames = `${stack.replace(message, '')}\n${componentStack}`
    .split('\n')
    .filter(line => FRAME.test(line))
  const error = new Error(`${place} could not be drawn`)
  error.name = name
  error.stack = [`${name}: ${error.message}`, ...frames].join('\n')
  crashReporting.notify(error)
}

const FRAME = /^\s+at |@.+:\d+$/
