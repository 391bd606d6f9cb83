import { createContext, type ComponentType } from 'react'
import { TextInput, type TextInputProps } from 'react-native'

/**
 * The text field that fields are made of. A bottom sheet that follows the keyboard gives the fields inside it
 * a field of its own kind.
 */
export const SheetTextInput = createContext<ComponentType<TextInputProps>>(TextInput)
