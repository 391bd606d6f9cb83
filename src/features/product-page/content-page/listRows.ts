import type { FlashListRef } from '@shopify/flash-list'
import type { ContentPrimitive, ContentSection } from '@/features/product-page/content/contentDocument'
import { system } from '@/platform/device/system'

export type Row = { id: string; title: string; content: ContentPrimitive[] }
type ListHandle = Pick<FlashListRef<Row>, 'scrollToIndex'>

/** Found by its index, since a section may have any title. */
export const TAB_BAR_ROW = 0
/** The second section of a document lists the contents of the product. */
export const TESTS_INCLUDED_ROW = 2
/** A row stops this far below the list's upper edge, to leave room for the tabs. */
export const VIEW_OFFSET = 60
/** The least height of a row. A lower row would still count as in view while it lies behind the tabs. */
export const MIN_ROW_HEIGHT = VIEW_OFFSET * 3.5
/**
 * The last row needs this room below it to stop under the tabs. When the list scrolls to a row, it doesn't count its
 * footer. So the room belongs to the last row, and the footer lies over it.
 */
export const END_ROOM = system.windowSize().height - VIEW_OFFSET - MIN_ROW_HEIGHT

export const rowsOf = (sections: ContentSection[] = []): Row[] =>
  [{ title: 'header', content: [] }, ...sections].map(({ title, content }, index) => ({
    id: String(index),
    title,
    content,
  }))

export const sectionAtRow = (row: number) => Math.max(row - 1, 0)

/** If the list doesn't have this row, nothing happens. */
export async function scrollToRow(list: ListHandle | null, index: number) {
  // This list adds the offset to its position, but React Native's own lists subtract it.
  await list?.scrollToIndex({ index, animated: true, viewOffset: -VIEW_OFFSET })
}
