/*
 * Puts the keyboard library's provider around the children on Android; elsewhere they come back
 * with nothing around them.
 */
import { Platform } from 'react-native'
import { KeyboardProvider as LibraryProvider } from 'react-native-keyboard-controller'
import type { KeyboardProviderProps } from './keyboardProvider.types'

export const KeyboardProvider = ({ children }: KeyboardProviderProps) =>
  Platform.OS === 'android' ? <LibraryProvider>{children}</LibraryProvider> : children
