import { useIsFocused } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { useLocationInfo } from '@/core/location/LocationContext'
import { TopSectionWithSearchBar, type TopSectionProps } from '@/features/home/header/TopSectionWithSearchBar'
import type { PageListState } from '@/features/home/sections/usePageList'

/** On rows below this one, the words in the search bar don't move. */
const LAST_ANIMATED_ROW = 2

type PageHeaderProps = Omit<TopSectionProps, 'scrollY' | 'stopPlaceholderAnimation' | 'currentLocation'> & {
  list: PageListState
}

/**
 * The header, which moves with a page's list. It reads the viewed row itself, so that the page isn't drawn again for
 * it.
 */
export function PageHeader({ list, ...header }: PageHeaderProps) {
  const { subscribe, current } = list.reports.viewedIndex
  const isFarDown = useSyncExternalStore(subscribe, () => current() > LAST_ANIMATED_ROW)
  // A browser would animate the search bar on covered pages, too.
  const isFocused = useIsFocused()
  return (
    <TopSectionWithSearchBar
      {...header}
      scrollY={list.scrollY}
      currentLocation={useLocationInfo().currentLocation?.name}
      stopPlaceholderAnimation={isFarDown || !isFocused}
    />
  )
}
