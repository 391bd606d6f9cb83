import type { FlashListRef } from '@shopify/flash-list'
import type { ContentPrimitive, ContentSection } from '@/features/product-page/content/contentDocument'

export type Row = { id: string; title: string; content: ContentPrimitive[] }
export type ListHandle = Pick<FlashListRef<Row>, 'scrollToIndex'>

/** Known by its place alone, since a section may have any title. */
export const TAB_BAR_ROW = 0
/** Documents list what a product includes in their second section. */
export const TESTS_INCLUDED_ROW = 2
/** So far below the list's upper edge a row comes to rest: the tabs stand there. */
export const VIEW_OFFSET = 60

export const rowsOf = (sections: ContentSection[] = []): Row[] =>
  [{ title: 'header', content: [] }, ...sections].map(({ title, content }, index) => ({
    id: String(index),
    title,
    content,
  }))

export const sectionAtRow = (row: number) => Math.max(row - 1, 0)

/** A row that the list doesn't have is no target, and nothing happens. */
export async function scrollToRow(list: ListHandle | null, index: number) {
  // This list adds the offset to its position, where React Native's own subtract it.
  await list?.scrollToIndex({ index, animated: true, viewOffset: -VIEW_OFFSET })
}
