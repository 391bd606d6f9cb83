import type { PagerHabits } from './pagerHabits.types'

export const pagerHabits: PagerHabits = {
  dragEnded: () => undefined,
  setTabStops: () => undefined,
  arrowKeys: () => undefined,
}
