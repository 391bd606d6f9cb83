import { useEffect, useState, type RefObject } from 'react'
import { useWindowDimensions } from 'react-native'
import type { PageTab } from '@/features/health-profile/member-page/MemberProfileHeader'
import {
  isNoticeHidden,
  raisedTop,
  sheetHeights,
  type Notice,
} from '@/features/health-profile/member-page/sheetHeights'
import { useFootDistance } from '@/features/health-profile/member-page/useFoot'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { useEdgeInset } from '@/ui/SafeArea'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'

type Content = { selectedTab: PageTab; headerHeight: number; groundHeight: number; notice?: Notice }

const SHEET_SETTLES_AFTER_MS = 500

/**
 * The sheet's two heights. After a change of tabs the sheet goes to the lower one. But if a notice doesn't fit there,
 * the sheet rises to show it, and sinks again afterwards.
 */
export function useSheetHeights(sheet: RefObject<PageSheetMethods | null>, content: Content) {
  const { selectedTab, headerHeight, groundHeight, notice } = content
  const { height: windowHeight } = useWindowDimensions()
  const taken = { top: useEdgeInset('top'), bottom: useFootDistance() + groundHeight }
  const page = { windowHeight, headerHeight, taken, notice }
  const isHidden = isNoticeHidden(page)
  // The values may come before the sheet is there. The sheet would then miss the call that raises it.
  const [hasCome, setHasCome] = useState(false)
  useUpdateEffect(() => {
    const timer = setTimeout(() => sheet.current?.snapToIndex(0), SHEET_SETTLES_AFTER_MS)
    return () => clearTimeout(timer)
  }, [selectedTab])
  useEffect(() => {
    if (!isHidden || !hasCome) return
    const timer = setTimeout(() => sheet.current?.snapToIndex(1), SHEET_SETTLES_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isHidden, hasCome, sheet])
  useUpdateEffect(() => {
    if (!isHidden) sheet.current?.snapToIndex(0)
  }, [isHidden])
  return {
    heights: { snapPoints: sheetHeights(page), onChange: () => setHasCome(true) },
    raisedTop: raisedTop(page),
  }
}
