import { UNASKED_CAMERA } from '../../e2e/support/camera'
import { findBrowsers } from '../../scripts/browsers'

/**
 * Keeps the browser from compiling more of the app while it runs. The compiled code would count as the app's memory,
 * and phones don't compile then.
 */
export const interpreted = {
  launchOptions: {
    executablePath: findBrowsers().quick,
    args: [...UNASKED_CAMERA, '--js-flags=--jitless'],
  },
}
