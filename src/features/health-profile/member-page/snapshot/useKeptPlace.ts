import type { FlashListRef } from '@shopify/flash-list'
import { useRef, type RefObject } from 'react'
import type { SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'

type Shown = { data: SnapshotRow[]; searchQuery: string }

/** A list that has moved within this time may still be gliding. */
const GLIDES_FOR_MS = 300

/**
 * A bookmark adds a card at the list's top, or takes one away. The card that was pressed stays under her finger: the list
 * follows it, unless she scrolls on.
 */
export function useKeptPlace(
  list: RefObject<FlashListRef<SnapshotRow> | null>,
  shown: Shown,
  isSheetRaised = () => true,
) {
  /** Where the list last drew each row. */
  const last = useRef({ ...shown, tops: new Map<string, number>() })
  const sentTo = useRef(0)
  const movedAt = useRef(0)

  /** Called after each change of the layout. */
  function keep() {
    const { current: view } = list
    if (!view) return
    const { data, searchQuery } = shown
    const before = last.current
    const tops = new Map(data.map(({ key }, index) => [key, view.getLayout(index)?.y ?? 0]))
    last.current = { ...shown, tops }
    if (before.data === data || before.searchQuery !== searchQuery) return

    const offset = view.getAbsoluteLastScrollOffset()
    // All changes lie above the lowest row in view that was there before.
    const foot = offset + view.getWindowSize().height
    const row = data.findLast(({ key }) => (before.tops.get(key) ?? Infinity) < foot)
    const distance = row ? tops.get(row.key)! - before.tops.get(row.key)! : 0
    // A lowered sheet sends its list back to the top whenever the list moves.
    if (distance === 0 || !isSheetRaised()) return
    function follow() {
      if (Date.now() - movedAt.current < GLIDES_FOR_MS) return
      sentTo.current = offset + distance
      view?.scrollToOffset({ offset: sentTo.current, animated: false })
    }
    follow()
    // Android scrolls before it draws the new rows. Near the list's end it gets far enough only afterwards.
    requestAnimationFrame(() => requestAnimationFrame(follow))
  }

  /** Called with each offset of the list. */
  function watch(offset: number) {
    if (Math.abs(offset - sentTo.current) > 1) movedAt.current = Date.now()
  }

  return { keep, watch }
}
