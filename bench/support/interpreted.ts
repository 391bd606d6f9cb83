import { UNASKED_CAMERA } from '../../e2e/support/camera'
import { findBrowsers } from '../../scripts/browsers'

/** Keeps the browser from compiling the app further as it runs, which would count as the app's memory. Phones don't. */
export const interpreted = {
  launchOptions: {
    executablePath: findBrowsers().quick,
    args: [...UNASKED_CAMERA, '--js-flags=--jitless'],
  },
}
