/**
 * What the app needs for crash reports: a start with the build's details, and a way to report
 * single errors.
 */
export type CrashReporting = {
  start(options: { codeBundleId: string; metadata: { version: string } }): void
  notify(error: Error): void
}
