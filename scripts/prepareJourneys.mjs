import { buildForBrowser } from './build.mjs'
import { installBrowsers } from './setup.mjs'

/** Playwright calls this before its first test. PATIENT_BUILD names the folder of another build to test. */
export default function prepareJourneys() {
  installBrowsers()
  if (!process.env.PATIENT_BUILD) buildForBrowser()
}
