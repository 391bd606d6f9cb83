import { AppRegistry as BrowserRegistry, InteractionManager } from 'react-native'
import '@/platform/device/input/keyboard/keepCaret.web'
import type { AppRegistry } from './appRegistry.types'

const FRAME_MS = 16

// This brings a changed file to the open page. A build leaves it out.
if (__DEV__) require('expo')

/** In a browser only the page itself starts the app. */
export const appRegistry: AppRegistry = {
  register(name, root) {
    // Without a deadline, lists draw further rows only when the browser is idle. A busy browser is never idle.
    InteractionManager.setDeadline(FRAME_MS)
    BrowserRegistry.registerComponent(name, () => root)
    BrowserRegistry.runApplication(name, {
      rootTag: document.getElementById('root'),
      initialProps: { anchor: location.hash },
    })
  },
}
