import { Keyboard } from 'react-native'
import type { KeyboardFacility } from './keyboard.types'

export const keyboard: KeyboardFacility = {
  onHide(listener) {
    const subscription = Keyboard.addListener('keyboardDidHide', listener)
    return () => subscription.remove()
  },
}
