import { defineConfig } from '@playwright/test'
import { UNASKED_CAMERA } from '../e2e/support/camera'
import journeys from '../playwright.config'
import { findBrowsers } from '../scripts/browsers'

export default defineConfig({
  testMatch: '*.bench.ts',
  globalSetup: journeys.globalSetup,
  outputDir: '../test-results/bench',
  // One bench at a time, since each would slow the others.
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
