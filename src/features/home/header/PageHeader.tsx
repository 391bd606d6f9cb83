import { useIsFocused } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { useLocationInfo } from '@/core/location/LocationContext'
import { TopSectionWithSearchBar, type TopSectionProps } from '@/features/home/header/TopSectionWithSearchBar'
import type { PageListState } from '@/features/home/sections/usePageList'

/** Below this row the words in the search bar stand still. */
const LAST_ANIMATED_ROW = 2

type PageHeaderProps = Omit<TopSectionProps, 'scrollY' | 'stopPlaceholderAnimation' | 'currentLocation'> & {
  list: PageListState
}

/** The header as it follows a page's list. It alone is drawn again for the viewed row, not the page. */
export function PageHeader({ list, ...header }: PageHeaderProps) {
  const { subscribe, current } = list.reports.viewedIndex
  const isFarDown = useSyncExternalStore(subscribe, () => current() > LAST_ANIMATED_ROW)
  // A browser would go on playing it on a covered page.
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
