import { defineConfig } from '@playwright/test'
import { FAKE_CAMERA, UNASKED_CAMERA } from './e2e/support/camera'
import { findBrowsers } from './scripts/browsers'

const { full, quick } = findBrowsers()

export default defineConfig({
  testDir: 'e2e',
  globalSetup: require.resolve('./scripts/prepareJourneys.mjs'),
  outputDir: 'test-results/journeys',
  fullyParallel: true,
  workers: '75%',
  // Only a journey that fails waits this long; on a busy machine a sound one may need half of it.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  use: {
    viewport: { width: 360, height: 740 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    actionTimeout: 30_000,
    // A failure leaves a picture and the page's outline. A trace slows every journey: ask for it with "--trace on".
    screenshot: 'only-on-failure',
  },
  projects: [
    {
      name: 'full',
      grep: /@full-browser/,
      use: { launchOptions: { executablePath: full, args: FAKE_CAMERA } },
    },
    {
      name: 'quick',
      grepInvert: /@full-browser/,
      use: { launchOptions: { executablePath: quick, args: UNASKED_CAMERA } },
    },
  ],
})
