/*
 * Reads the phone's facts from React Native, once when the module loads.
 */
import { Dimensions, PixelRatio, Platform } from 'react-native'
import type { System } from './system.types'

export const system: System = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  fontScale: PixelRatio.getFontScale(),
  pixelRatio: PixelRatio.get(),
  // Asked anew at each call, since the window's size can change.
  windowSize() {
    const { width, height } = Dimensions.get('window')
    return { width, height }
  },
}
