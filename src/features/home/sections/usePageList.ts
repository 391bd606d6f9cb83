import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { createNearReports, type NearReports } from '@/features/home/sections/nearReports'

/**
 * The objects that a page's list shares with its header and its sections. They never change while the page is mounted.
 */
export type PageListState = { scrollY: Animated.Value; reports: NearReports }

/** Also reports the first view of each new layout; with `needsKey`, a first section without a key sends no event. */
export function usePageList(sections: SectionConfig[], needsKey = false): PageListState {
  const { name } = useRoute()
  const [list] = useState(() => ({ scrollY: new Animated.Value(0), reports: createNearReports(name) }))

  useEffect(() => {
    const [first] = sections
    list.reports.reportFirstView(needsKey && !first?.key ? undefined : first)
  }, [list, sections, needsKey])

  return list
}
