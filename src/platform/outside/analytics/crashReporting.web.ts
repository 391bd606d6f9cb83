/*
 * Sends the browser's errors to the outside host as 'bugsnag' reports. From `start` on, uncaught
 * errors and unhandled rejections take the same way as errors given to `notify`.
 */
import { outsideServices } from '@/platform/outside/outsideServices.web'
import type { CrashReporting } from './crashReporting.types'

function notify(error: unknown) {
  // Code can throw or reject with any value, so a text such as 'offline' becomes an Error with
  // that message. The members are picked one by one because JSON would leave out an Error's
  // message and stack.
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error))
  outsideServices.report('bugsnag', { call: 'notify', name, message, stack })
}

export const crashReporting: CrashReporting = {
  start(options) {
    outsideServices.report('bugsnag', { call: 'start', ...options })
    // The browser may give no error object, as for scripts of another origin; then the message is
    // reported.
    window.addEventListener('error', event => notify(event.error ?? event.message))
    window.addEventListener('unhandledrejection', event => notify(event.reason))
  },
  notify,
}
