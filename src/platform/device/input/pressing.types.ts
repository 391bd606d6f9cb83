import type { PressableProps, ScrollViewProps } from 'react-native'

type Pressed = Pick<PressableProps, 'hitSlop' | 'aria-disabled'>

/** The properties that let a button answer finger and keyboard as on a phone. They are added to its own. */
export type PressingProps = (pressed: Pressed) => object | undefined

/** For buttons that show only while a field has the focus: a press leaves the focus in the field. */
export type KeepFieldFocused = object

/** For a list below a field: the keyboard goes when a finger drags the list, and only then. */
export type DismissKeyboardOnDrag = Pick<ScrollViewProps, 'keyboardDismissMode' | 'onTouchMove'>
