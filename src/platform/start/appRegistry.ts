import 'expo'
import { createElement, useSyncExternalStore } from 'react'
import { AppRegistry as PhoneRegistry } from 'react-native'
import { appState } from '@/platform/device/appState'
import { system } from '@/platform/device/system'
import type { AppRegistry } from './appRegistry.types'
import { keepSplash } from './splash'

// Only an iPhone may draw the root out of sight, and goes on with the same one when the customer opens the app.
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
