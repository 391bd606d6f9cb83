import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import type { Size } from '@/platform/device/files/largestMiddlePart'

/** A view's size, and its `onLayout`. */
export function useMeasuredSize() {
  const [size, setSize] = useState<Size>({ width: 0, height: 0 })
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In a browser a screen beneath another one measures nothing.
    if (layout.width > 0) setSize({ width: layout.width, height: layout.height })
  }
  return [size, onLayout] as const
}
