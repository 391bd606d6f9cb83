import type * as Bugsnag from '@bugsnag/react-native'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import type { CrashReporting } from './crashReporting.types'

// The key lies in the native projects; see plugins/withBugsnag.ts.
const withBugsnag = optionalLibrary(
  'BugsnagReactNative',
  () => (require('@bugsnag/react-native') as typeof Bugsnag).default,
)

/** Trails that may name customers: addresses of requests, and lines of the log. */
const NOT_REPORTED = ['request', 'log']

export const crashReporting: CrashReporting = {
  start({ codeBundleId, metadata }) {
    withBugsnag(service =>
      service.start({
        codeBundleId,
        metadata: { build: metadata },
        onBreadcrumb: ({ type }) => !NOT_REPORTED.includes(type),
      }),
    )
  },
  notify: error => withBugsnag(service => service.isStarted() && service.notify(error)),
}
