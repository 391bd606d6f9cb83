import { AppRegistry } from 'react-native'
import type { RunApp } from './runApp.types'

export const runApp: RunApp = name =>
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') })
