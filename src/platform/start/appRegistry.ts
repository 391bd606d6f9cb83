import 'expo'
import { createElement, useSyncExternalStore } from 'react'
import { AppRegistry as PhoneRegistry } from 'react-native'
import { appState } from '@/platform/device/appState'
import { system } from '@/platform/device/system'
import type { AppRegistry } from './appRegistry.types'
import { keepSplash } from './splash'

// Only an iPhone may draw the root while nobody sees it. It goes on with this root when the customer opens the app.
let wasOpened = system.os === 'android'

function isHeadless() {
  wasOpened ||= appState.current() !== 'background'
  return !wasOpened
}

export const appRegistry: AppRegistry = {
  register(name, root) {
    keepSplash()
    const Root = () =>
      createElement(root, { isHeadless: useSyncExternalStore(appState.onChange, isHeadless) })
    PhoneRegistry.registerComponent(name, () => Root)
  },
}
