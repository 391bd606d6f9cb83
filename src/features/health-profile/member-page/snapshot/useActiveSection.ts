import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState, type RefObject } from 'react'
import type { SnapshotRow } from '@/features/health-profile/member-page/snapshot/snapshotRows'

type List = FlashListRef<SnapshotRow>

/** The section at the top of the list, and a function that scrolls to another section. */
export function useActiveSection(list: RefObject<List | null>, headerIndices: number[]) {
  const [activeTabIndex, setActiveTabIndex] = useState(0)
  const lastWay = useRef<{ list: List; restsAt?: number }>(undefined)

  /**
   * While the list scrolls to a section, it passes others. Even at its end, a short last section doesn't reach the top.
   */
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

    // This measures the cards on the way, whose heights were guessed. But it ignores the room below the last card.
    await shown.scrollToIndex({ index, animated: true })
    const header = shown.getLayout(index)
    if (lastWay.current !== way || !header) return
    shown.scrollToOffset({ offset: header.y + shown.getFirstItemOffset(), animated: true })
    way.restsAt = await restOf(shown)
  }

  return { activeTabIndex, followList, scrollToSection }
}

const offsetOf = (list: List) => list.getAbsoluteLastScrollOffset()

/** The list's offset after it has stopped moving. */
async function restOf(list: List): Promise<number> {
  const before = offsetOf(list)
  await new Promise<void>(resolve => setTimeout(resolve, 150))
  return before === offsetOf(list) ? before : restOf(list)
}
