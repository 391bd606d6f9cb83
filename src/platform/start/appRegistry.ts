import 'expo'
import { createElement, useEffect, useState, type ComponentType } from 'react'
import { AppRegistry as PhoneRegistry } from 'react-native'
import { appState } from '@/platform/device/appState'
import type { AppRegistry, StartProps } from './appRegistry.types'
import { keepSplash } from './splash'

/** An iPhone that started the app for a message goes on with the same root when the customer opens it. */
const headlessUntilOpened = (Root: ComponentType<StartProps>) =>
  function OpenedRoot({ isHeadless = false }: StartProps) {
    const [isHidden, setHidden] = useState(isHeadless)
    useEffect(() => appState.onChange(state => state === 'active' && setHidden(false)), [])
    return createElement(Root, { isHeadless: isHidden })
  }

export const appRegistry: AppRegistry = {
  register(name, root) {
    keepSplash()
    const Root = headlessUntilOpened(root)
    PhoneRegistry.registerComponent(name, () => Root)
  },
}
