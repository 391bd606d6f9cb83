import type { FlashListRef } from '@shopify/flash-list'
import type { RefObject } from 'react'
import type { CartPatient } from '@/features/cart/patients/newPatient'

/** The screen's list, whose rows are all patients. Cards and the sections at its foot scroll it. */
export type MemberListRef = RefObject<FlashListRef<CartPatient> | null>

export function isRowInView({ current: list }: MemberListRef, index: number): boolean {
  // Before its first layout, the list can't tell which rows are visible, and throws.
  const rows = list?.getLayout(index) && list.computeVisibleIndices()
  return rows !== undefined && index >= rows.startIndex && index <= rows.endIndex
}

/** Scrolls a row to the top, or to `roomAbove` below the top. If the row doesn't exist, nothing happens. */
export function scrollToRow(listRef: MemberListRef, index: number, roomAbove = 0): void {
  // The list's own function finds a row that was never drawn. But it ignores the footer, and stops before the last
  // rows.
  function scrollToPlace() {
    const list = listRef.current
    const row = list?.getLayout(index)
    if (!list || !row) return
    list.scrollToOffset({
      offset: Math.max(list.getFirstItemOffset() + row.y - roomAbove, 0),
      animated: true,
    })
  }
  if (listRef.current?.getLayout(index)?.isHeightMeasured) scrollToPlace()
  else void listRef.current?.scrollToIndex({ index, animated: true }).then(scrollToPlace)
}
