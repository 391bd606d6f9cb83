import { useEffect, useState, type RefObject } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { Row } from '@/features/product-page/content-page/listRows'
import { TabBar } from '@/features/product-page/content-page/tabs/TabBar'
import { reportPress } from '@/features/product-page/pageEvents'

type SectionTabBarProps = {
  /** All rows of the list. The first row is this bar. */
  sections: Row[]
  /** The section in view. */
  currentIndex: RefObject<number>
  /** A copy of this bar is stuck above the list. Meanwhile this one needn't follow the list. */
  isResting: boolean
  productName?: string
  onChoose: (section: number) => void
}

const POLL_MS = 500

/** A tab for each section. The highlight follows the list, and a tap leads the list there. */
export function SectionTabBar({
  sections,
  currentIndex,
  isResting,
  productName,
  onChoose,
}: SectionTabBarProps) {
  const tabs = sections.slice(1)
  const [shownIndex, setShownIndex] = useState(() => currentIndex.current)
  useEffect(() => {
    if (isResting) return
    const follow = () => setShownIndex(currentIndex.current)
    follow()
    const poll = setInterval(follow, POLL_MS)
    return () => clearInterval(poll)
  }, [currentIndex, isResting])

  function choose(index: number) {
    onChoose(index)
    reportPress(EventNames.contentNavClicked, productName, { 'Section name': tabs[index]?.title })
  }

  return <TabBar sections={tabs} currentIndex={shownIndex} isResting={isResting} onPress={choose} />
}
