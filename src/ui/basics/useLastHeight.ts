import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/**
 * The height that a view had when it was last seen, for the shimmer that stands in for it. With any other height all
 * that lies below would jump, a field in use too.
 */
export function useLastHeight() {
  const [height, setHeight] = useState<number>()
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // While another screen covers it, a view may have no size.
    if (layout.height > 0) setHeight(layout.height)
  }
  return [height, onLayout] as const
}
