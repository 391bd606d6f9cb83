import { Keyboard, Platform } from 'react-native'
import { AndroidSoftInputModes, KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller'
import type { KeyboardFacility } from './keyboard.types'

export const keyboard: KeyboardFacility = {
  onHide(listener) {
    const subscription = Keyboard.addListener('keyboardDidHide', listener)
    return () => subscription.remove()
  },

  onHeight(listener) {
    const hidden = () => listener(0)
    const subscriptions =
      Platform.OS === 'android'
        ? // A dialog is a window of its own, of whose keyboard React Native doesn't hear.
          [
            KeyboardEvents.addListener('keyboardDidShow', ({ height }) => listener(height)),
            KeyboardEvents.addListener('keyboardDidHide', hidden),
          ]
        : [
            Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => listener(endCoordinates.height)),
            Keyboard.addListener('keyboardWillHide', hidden),
          ]
    return () => subscriptions.forEach(subscription => subscription.remove())
  },

  holdScreen() {
    if (Platform.OS !== 'android') return () => {}
    KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE)
    return () => KeyboardController.setDefaultMode()
  },
}
