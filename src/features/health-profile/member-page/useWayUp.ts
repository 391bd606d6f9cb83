import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState, type RefObject } from 'react'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'

/** The list on screen, in either tab. */
export type PageListRef = RefObject<Pick<FlashListRef<unknown>, 'scrollToOffset'> | null>

const SHEET_FOLLOWS_LIST_AFTER_MS = 400

/** Scrolls the list back to its top, then lowers the sheet. The list decides when there is a button for this. */
export function useWayUp(pageSheet: RefObject<PageSheetMethods | null>) {
  const listRef: PageListRef = useRef(null)
  const [isScrollButtonVisible, setIsScrollButtonVisible] = useState(false)

  function scrollUp() {
    listRef.current?.scrollToOffset({ offset: 0, animated: true })
    setTimeout(() => pageSheet.current?.snapToIndex(0), SHEET_FOLLOWS_LIST_AFTER_MS)
  }

  return { isScrollButtonVisible, scrollUp, list: { listRef, setIsScrollButtonVisible } }
}
