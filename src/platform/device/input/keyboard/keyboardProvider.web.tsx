/*
 * Gives the children back as they are, without a provider around them.
 */
import type { KeyboardProviderProps } from './keyboardProvider.types'

export const KeyboardProvider = ({ children }: KeyboardProviderProps) => children
