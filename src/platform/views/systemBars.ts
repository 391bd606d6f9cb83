/*
 * Passes colours to Expo's two bars: the clock's change is animated, and the buttons are set only
 * on Android.
 */
import { NavigationBar } from 'expo-navigation-bar'
import { StatusBar } from 'expo-status-bar'
import { system } from '@/platform/device/system'
import type { SystemBars } from './systemBars.types'

export const systemBars: SystemBars = {
  setClock: color => StatusBar.setStyle(color, true),
  setButtons(color) {
    if (system.os === 'android') NavigationBar.setStyle(color)
  },
}
