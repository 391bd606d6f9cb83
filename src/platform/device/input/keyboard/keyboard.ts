import { Keyboard, LayoutAnimation, Platform, type KeyboardEvent } from 'react-native'
import { AndroidSoftInputModes, KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller'
import type { KeyboardFacility } from './keyboard.types'

/** Lets the layout's next change move with the keyboard. */
const moveWith = ({ duration }: KeyboardEvent) =>
  duration > 10 && LayoutAnimation.configureNext({ duration, update: { duration, type: 'keyboard' } })

// The number of screens and sheets that `holdScreen`. A sheet may open above a screen that does.
let holders = 0

export const keyboard: KeyboardFacility = {
  onHide(listener) {
    const subscription = Keyboard.addListener('keyboardDidHide', listener)
    return () => subscription.remove()
  },

  onHeight(listener) {
    const hidden = () => listener(0)
    const subscriptions =
      Platform.OS === 'android'
        ? // A dialog is a window of its own. React Native's events don't tell of the keyboard there.
          [
            KeyboardEvents.addListener('keyboardDidShow', ({ height }) => listener(height)),
            KeyboardEvents.addListener('keyboardDidHide', hidden),
          ]
        : [
            Keyboard.addListener('keyboardWillShow', event => {
              moveWith(event)
              listener(event.endCoordinates.height)
            }),
            Keyboard.addListener('keyboardWillHide', event => {
              moveWith(event)
              hidden()
            }),
          ]
    return () => subscriptions.forEach(subscription => subscription.remove())
  },

  holdScreen() {
    if (Platform.OS !== 'android') return () => {}
    if (++holders === 1) KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE)
    return () => {
      if (--holders === 0) KeyboardController.setDefaultMode()
    }
  },
}
