import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState, type RefObject } from 'react'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'

/** The list in view, whichever tab is open. */
export type PageListRef = RefObject<Pick<FlashListRef<unknown>, 'scrollToOffset'> | null>

const SHEET_FOLLOWS_LIST_AFTER_MS = 400

/** Leads the list in view back to its top, and its sheet down after it. The list tells when that is worth a button. */
export function useWayUp(pageSheet: RefObject<PageSheetMethods | null>) {
  const listRef: PageListRef = useRef(null)
  const [isScrollButtonVisible, setIsScrollButtonVisible] = useState(false)

  function scrollUp() {
    listRef.current?.scrollToOffset({ offset: 0, animated: true })
    setTimeout(() => pageSheet.current?.snapToIndex(0), SHEET_FOLLOWS_LIST_AFTER_MS)
  }

  return { isScrollButtonVisible, scrollUp, list: { listRef, setIsScrollButtonVisible } }
}
