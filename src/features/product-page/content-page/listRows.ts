import type { FlashListRef } from '@shopify/flash-list'
import type { ContentPrimitive, ContentSection } from '@/features/product-page/content/contentDocument'
import { system } from '@/platform/device/system'

export type Row = { id: string; title: string; content: ContentPrimitive[] }
type ListHandle = Pick<FlashListRef<Row>, 'scrollToIndex'>

/** Found by its index, since a section may have any title. */
export const TAB_BAR_ROW = 0
/** Documents list what a product includes in their second section. */
export const TESTS_INCLUDED_ROW = 2
/** How far below the list's upper edge a row stops, to leave room for the tabs. */
export const VIEW_OFFSET = 60
/** The least height of a row. A shorter one would still count as in view while it lies behind the tabs. */
export const MIN_ROW_HEIGHT = VIEW_OFFSET * 3.5
/**
 * What the last row needs below it to come to rest under the tabs. When the list scrolls to a row it doesn't count its
 * footer: so this room belongs to the last row, and the footer lies over it.
 */
export const END_ROOM = system.windowSize().height - VIEW_OFFSET - MIN_ROW_HEIGHT

export const rowsOf = (sections: ContentSection[] = []): Row[] =>
  [{ title: 'header', content: [] }, ...sections].map(({ title, content }, index) => ({
    id: String(index),
    title,
    content,
  }))

export const sectionAtRow = (row: number) => Math.max(row - 1, 0)

/** Does nothing for a row that the list doesn't have. */
export async function scrollToRow(list: ListHandle | null, index: number) {
  // This list adds the offset to its position, where React Native's own subtract it.
  await list?.scrollToIndex({ index, animated: true, viewOffset: -VIEW_OFFSET })
}
