import { defineConfig } from '@playwright/test'
import { UNASKED_CAMERA } from '../e2e/support/camera'
import journeys from '../playwright.config'
import { findBrowsers } from '../scripts/browsers'

export default defineConfig({
  testMatch: '*.bench.ts',
  globalSetup: journeys.globalSetup,
  outputDir: '../test-results/bench',
  // One at a time, or they would measure each other.
  workers: 1,
  timeout: 300_000,
  expect: journeys.expect,
  reporter: 'list',
  reportSlowTests: null,
  use: {
    ...journeys.use,
    // Here the processor fills the pixels, on a phone the graphics chip does.
    deviceScaleFactor: 1,
    launchOptions: { executablePath: findBrowsers().quick, args: UNASKED_CAMERA },
  },
})
