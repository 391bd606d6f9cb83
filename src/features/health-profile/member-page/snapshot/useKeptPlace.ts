import type { FlashListRef } from '@shopify/flash-list'
import { useRef, type RefObject } from 'react'
import type { SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'

type Shown = { data: SnapshotRow[]; searchQuery: string }

/** A list that has moved within this time may still be gliding. */
const GLIDES_FOR_MS = 300
/** After new values, the list corrects its rows' places for this long. */
const SETTLES_FOR_MS = 500

const isBookmark = (row: SnapshotRow) => (row._isHeader ? row.title : row.sectionTitle) === 'Bookmarks'

/** The row stays at this distance from the list's upper edge. */
const hold = (key: string, distance: number) => ({ key, distance, until: Date.now() + SETTLES_FOR_MS })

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
  const held = useRef<ReturnType<typeof hold>>(undefined)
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
    if (before.data !== data) {
      const offset = view.getAbsoluteLastScrollOffset()
      // The row at the upper edge: what comes and goes lies above it, and what unfolds lies below.
      const rows = data.filter(row => before.tops.has(row.key) && !isBookmark(row))
      const row = rows.findLast(({ key }) => before.tops.get(key)! <= offset) ?? rows[0]
      // A new search begins at the top.
      const isSameSearch = before.searchQuery === searchQuery
      held.current = row && isSameSearch ? hold(row.key, before.tops.get(row.key)! - offset) : undefined
      // Android scrolls before it draws the new rows. Near the list's end it gets far enough only afterwards.
      requestAnimationFrame(() => requestAnimationFrame(follow))
    }
    follow()
  }

  function follow() {
    const { current: row } = held
    const now = Date.now()
    if (!row || now > row.until || now - movedAt.current < GLIDES_FOR_MS) return
    const offset = Math.max(0, last.current.tops.get(row.key)! - row.distance)
    const isThere = Math.abs(offset - (list.current?.getAbsoluteLastScrollOffset() ?? 0)) < 1
    // A lowered sheet sends its list back to the top whenever the list moves.
    if (isThere || !isSheetRaised()) return
    sentTo.current = offset
    list.current?.scrollToOffset({ offset, animated: false })
  }

  /** Called with each offset of the list. */
  function watch(offset: number) {
    if (Math.abs(offset - sentTo.current) > 1) movedAt.current = Date.now()
  }

  return { keep, watch }
}
