import type { DismissKeyboardOnDrag, KeepFieldFocused, PressingProps } from './pressing.types'

/** Phones widen the touch area and follow the keyboard by themselves. */
export const pressingProps: PressingProps = () => undefined

export const dismissKeyboardOnDrag: DismissKeyboardOnDrag = { keyboardDismissMode: 'on-drag' }

export const keepFieldFocused: KeepFieldFocused = {}
