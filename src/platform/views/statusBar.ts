/*
 * Passes the style to Expo's status bar, where `true` animates the change.
 */
import { StatusBar as PhoneBar } from 'expo-status-bar'
import type { StatusBar } from './statusBar.types'

export const statusBar: StatusBar = { setStyle: style => PhoneBar.setStyle(style, true) }
