import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState, type RefObject } from 'react'
import type { SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'

type List = FlashListRef<SnapshotRow>

/** The section at the top of the list, and the way to another one. */
export function useActiveSection(list: RefObject<List | null>, headerIndices: number[]) {
  const [activeTabIndex, setActiveTabIndex] = useState(0)
  const lastWay = useRef<{ list: List; restsAt?: number }>(undefined)

  /** On its way the list passes other sections, and a short last one never reaches the top. */
  function isWhereItWasSent() {
    const { current: way } = lastWay
    if (!way || way.list !== list.current) return false
    return way.restsAt === undefined || way.restsAt === offsetOf(way.list)
  }

  function followList(sectionsInView: number[]) {
    if (sectionsInView.length === 0 || isWhereItWasSent()) return
    lastWay.current = undefined
    setActiveTabIndex(Math.min(...sectionsInView))
  }

  async function scrollToSection(sectionIndex: number) {
    const index = headerIndices[sectionIndex]
    const { current: shown } = list
    if (index === undefined || !shown) return
    const way: typeof lastWay.current = { list: shown }
    lastWay.current = way
    setActiveTabIndex(sectionIndex)

    // It measures the cards on the way, whose heights were guessed, but overlooks the room below the last one.
    await shown.scrollToIndex({ index, animated: true })
    const header = shown.getLayout(index)
    if (lastWay.current !== way || !header) return
    shown.scrollToOffset({ offset: header.y + shown.getFirstItemOffset(), animated: true })
    way.restsAt = await restOf(shown)
  }

  return { activeTabIndex, followList, scrollToSection }
}

const offsetOf = (list: List) => list.getAbsoluteLastScrollOffset()

/** Where the list stands once it no longer moves. */
async function restOf(list: List): Promise<number> {
  const before = offsetOf(list)
  await new Promise<void>(resolve => setTimeout(resolve, 150))
  return before === offsetOf(list) ? before : restOf(list)
}
