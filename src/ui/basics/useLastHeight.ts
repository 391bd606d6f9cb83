import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/**
 * The last height that a view had, for the shimmer that stands in for it. With another height everything below would
 * jump, even a field that the customer is using.
 */
export function useLastHeight() {
  const [height, setHeight] = useState<number>()
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // While another screen covers it, a view may have no size.
    if (layout.height > 0) setHeight(layout.height)
  }
  return [height, onLayout] as const
}
