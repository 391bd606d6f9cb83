import { useEffect, useEffectEvent, useRef } from 'react'
import {
  StyleSheet,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
} from 'react-native'
import { listScroller } from '@/platform/views/lists/listScroller'
import { Colors } from '@/ui/kit/colors'
import { SheetScrollView } from '@/ui/sheets/sheetParts'

/**
 * To spread into the `FlashList` of either tab of a member's page: it shares the finger with the page's sheet, and
 * offers the way back to the top whenever it is scrolled up, from this offset on.
 */
export function useSheetScrolling(
  offersTopFrom: number,
  setIsScrollButtonVisible: (isVisible: boolean) => void,
) {
  const lastOffset = useRef(0)
  const hideButton = useEffectEvent(() => setIsScrollButtonVisible(false))
  // A list that comes in its place begins at its top.
  useEffect(() => () => hideButton(), [])
  return {
    renderScrollComponent,
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = nativeEvent.contentOffset
      if (y < offersTopFrom) return setIsScrollButtonVisible(false)
      if (y !== lastOffset.current) setIsScrollButtonVisible(y < lastOffset.current)
      lastOffset.current = y
    },
  }
}

/** The sheet's own scroller, with what a list needs where another screen may cover it. */
const renderScrollComponent = (props: ScrollViewProps) => {
  const { children, style, ...scroller } = listScroller.renderScrollComponent?.(props).props ?? props
  return (
    <SheetScrollView {...scroller} style={[style, styles.ground]}>
      {children}
    </SheetScrollView>
  )
}

// The sheet's own colour. Over a ground that shines through, a browser may paint all rows anew at each step.
const styles = StyleSheet.create({ ground: { backgroundColor: Colors.grey05 } })
