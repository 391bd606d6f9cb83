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
 * Props for the `FlashList` of each tab of a member's page. The list and the page's sheet share the finger's movement.
 * Beyond this offset, scrolling up shows a button that leads back to the top.
 */
export function useSheetScrolling(
  offersTopFrom: number,
  setIsScrollButtonVisible: (isVisible: boolean) => void,
) {
  const lastOffset = useRef(0)
  const hideButton = useEffectEvent(() => setIsScrollButtonVisible(false))
  // The next list begins at its top, so it needs no button.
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

/** The sheet's own scroller, with the props that a list needs if another screen may cover it. */
const renderScrollComponent = (props: ScrollViewProps) => {
  const { children, style, ...scroller } = listScroller.renderScrollComponent?.(props).props ?? props
  return (
    <SheetScrollView {...scroller} style={[style, styles.ground]}>
      {children}
    </SheetScrollView>
  )
}

// The sheet's own colour. If the ground were transparent, a browser might paint all rows again at each step.
const styles = StyleSheet.create({ ground: { backgroundColor: Colors.grey05 } })
