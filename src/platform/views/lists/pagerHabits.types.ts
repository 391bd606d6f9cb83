import type { View, ViewStyle } from 'react-native'

/** Settings that make a pager behave in a browser as on a phone. */
export type PagerHabits = {
  /** For the pager's box: slides may reach out of it, but never widen the page. */
  style?: ViewStyle
  /** For each slide: it moves without being painted again. */
  slideStyle?: ViewStyle
  /** A drag that ends on a button doesn't press it. */
  dragEnded(): void
  /** The keyboard passes over the slides that screen readers don't see. */
  setTabStops(slide: View, areOn: boolean): void
  /** For the view that shows the pager's position: the arrow keys then step through the slides. */
  arrowKeys(step: (by: 1 | -1) => void): object | undefined
}
