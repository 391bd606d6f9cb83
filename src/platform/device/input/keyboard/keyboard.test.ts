/*
 * Checks that holds on the screen are counted on Android: letting go of the first of two changes
 * nothing, and only the last one brings the keyboard's default mode back.
 */
import { Platform } from 'react-native'
import { KeyboardController } from 'react-native-keyboard-controller'
import { keyboard } from './keyboard'

test('on Android a screen is still held after a sheet over it has closed', () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  const letGoOfScreen = keyboard.holdScreen()
  const letGoOfSheet = keyboard.holdScreen()
  letGoOfSheet()
  expect(KeyboardController.setDefaultMode).not.toHaveBeenCalled()
  letGoOfScreen()
  expect(KeyboardController.setDefaultMode).toHaveBeenCalledTimes(1)
})
