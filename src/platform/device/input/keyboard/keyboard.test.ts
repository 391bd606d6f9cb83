import { Platform } from 'react-native'
import { KeyboardController } from 'react-native-keyboard-controller'
import { keyboard } from './keyboard'

test('on Android a screen stays where it is when a sheet over it has let go', () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  const letGoOfScreen = keyboard.holdScreen()
  const letGoOfSheet = keyboard.holdScreen()
  letGoOfSheet()
  expect(KeyboardController.setDefaultMode).not.toHaveBeenCalled()
  letGoOfScreen()
  expect(KeyboardController.setDefaultMode).toHaveBeenCalledTimes(1)
})
