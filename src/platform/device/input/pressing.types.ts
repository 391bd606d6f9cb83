import type { PressableProps, ScrollViewProps } from 'react-native'

type Pressed = Pick<PressableProps, 'hitSlop' | 'aria-disabled'>

/** What a thing to press needs besides its own properties, to answer finger and keyboard as on a phone. */
export type PressingProps = (pressed: Pressed) => object | undefined

/** For what shows only while a field has the focus: a press on it leaves the focus where it is. */
export type KeepFieldFocused = object

/** For a list below a field: the keyboard goes when a finger drags the list, and only then. */
export type DismissKeyboardOnDrag = Pick<ScrollViewProps, 'keyboardDismissMode' | 'onTouchMove'>
