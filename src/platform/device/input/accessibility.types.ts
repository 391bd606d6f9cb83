import type { View } from 'react-native'

export type Accessibility = {
  /** Screen readers and the keyboard go on from here. */
  moveFocusTo(view: View): void
  /** Reads a text that appeared away from where the user is. */
  announce(text: string): void
  /** The user asked for solid colours in place of blurred and transparent ones. */
  prefersSolidColors(): Promise<boolean>
  /** The user asked for as little movement as possible. */
  prefersReducedMotion(): Promise<boolean>
}
