import { AppRegistry as BrowserRegistry } from 'react-native'
import type { AppRegistry } from './appRegistry.types'

/** Nobody starts a page's app but the page itself. */
export const appRegistry: AppRegistry = {
  register(name, root) {
    BrowserRegistry.registerComponent(name, () => root)
    BrowserRegistry.runApplication(name, {
      rootTag: document.getElementById('root'),
      initialProps: { anchor: location.hash },
    })
  },
}
