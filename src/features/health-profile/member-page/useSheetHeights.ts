import { useEffect, useState, type RefObject } from 'react'
import { useWindowDimensions } from 'react-native'
import { isNoticeHidden, sheetHeights, type Notice } from '@/features/health-profile/member-page/sheetHeights'
import { useFootDistance } from '@/features/health-profile/member-page/useFoot'
import { useEdgeInset } from '@/ui/SafeArea'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'

type Content = { headerHeight: number; groundHeight: number; notice?: Notice }

const SHEET_SETTLES_AFTER_MS = 500

/** The sheet's two heights. Where a notice has no room at the lower one, the sheet rises to show it. */
export function useSheetHeights(sheet: RefObject<PageSheetMethods | null>, content: Content) {
  const { headerHeight, groundHeight, notice } = content
  const { height: windowHeight } = useWindowDimensions()
  const taken = { top: useEdgeInset('top'), bottom: useFootDistance() + groundHeight }
  const page = { windowHeight, headerHeight, taken, notice }
  const isHidden = isNoticeHidden(page)
  // The values may be answered before the sheet has come, which would miss the call.
  const [hasCome, setHasCome] = useState(false)
  useEffect(() => {
    if (!isHidden || !hasCome) return
    const timer = setTimeout(() => sheet.current?.snapToIndex(1), SHEET_SETTLES_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isHidden, hasCome, sheet])
  return { snapPoints: sheetHeights(page), onChange: () => setHasCome(true) }
}
