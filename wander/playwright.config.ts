import { defineConfig } from '@playwright/test'
import { UNASKED_CAMERA } from '../e2e/support/camera'
import journeys from '../playwright.config'
import { findBrowsers } from '../scripts/browsers'

export default defineConfig({
  testMatch: '*.walk.ts',
  globalSetup: journeys.globalSetup,
  outputDir: '../test-results/wander',
  fullyParallel: true,
  // A walk ends after its steps, not after a time.
  timeout: 0,
  reporter: 'line',
  reportSlowTests: null,
  use: {
    ...journeys.use,
    deviceScaleFactor: 1,
    // Without a limit for the test, a page that doesn't load would be waited for without end.
    navigationTimeout: journeys.use?.actionTimeout,
    launchOptions: { executablePath: findBrowsers().quick, args: UNASKED_CAMERA },
  },
})
