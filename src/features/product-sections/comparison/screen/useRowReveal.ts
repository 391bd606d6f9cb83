import { useRef } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native'

/**
 * When a long profile closes, the profile that was just opened moves up and out of view. `reveal` brings it back below
 * the cards.
 */
export function useRowReveal() {
  const list = useRef<ScrollView>(null)
  const offset = useRef(0)
  const pinnedHeight = useRef(0)
  return {
    list,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y
    },
    onPinnedLayout({ nativeEvent }: LayoutChangeEvent) {
      pinnedHeight.current = nativeEvent.layout.height
    },
    reveal(top: number) {
      const y = top - pinnedHeight.current - 8
      if (y < offset.current) list.current?.scrollTo({ y })
    },
  }
}
