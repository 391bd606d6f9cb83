export type TabPlace = { x: number; width: number }

type Strip = { tab?: TabPlace; isLast: boolean; rowWidth?: number; windowWidth: number }

/** How far the strip scrolls to bring a tab to the middle, as far as its ends allow. */
export function getScrollAmount({ tab, isLast, rowWidth = Infinity, windowWidth }: Strip) {
  const centred = tab ? tab.x - (windowWidth - tab.width) / 2 : 0
  const amount = Math.max(0, Math.min(centred, rowWidth - windowWidth))
  // More than possible, so that it scrolls to the very end.
  return isLast ? amount + 2 * windowWidth : amount
}
