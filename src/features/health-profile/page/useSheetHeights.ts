import { useEffect, type RefObject } from 'react'
import { useWindowDimensions } from 'react-native'
import { isNoticeHidden, sheetHeights } from '@/features/health-profile/page/sheetHeights'
import { useFootDistance } from '@/features/health-profile/page/useFoot'
import { useEdgeInset } from '@/ui/SafeArea'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'

type Content = { headerHeight: number; groundHeight: number; hasNotice: boolean }

const SHEET_SETTLES_AFTER_MS = 500

/** The sheet's two heights. Where a notice has no room at the lower one, the sheet rises to show it. */
export function useSheetHeights(sheet: RefObject<PageSheetMethods | null>, content: Content) {
  const { headerHeight, groundHeight, hasNotice } = content
  const { height: windowHeight } = useWindowDimensions()
  const taken = { top: useEdgeInset('top'), bottom: useFootDistance() + groundHeight }
  const page = { windowHeight, headerHeight, taken, hasNotice }
  const isHidden = isNoticeHidden(page)
  useEffect(() => {
    if (!isHidden) return
    const timer = setTimeout(() => sheet.current?.snapToIndex(1), SHEET_SETTLES_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isHidden, sheet])
  return sheetHeights(page)
}
