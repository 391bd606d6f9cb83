import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { useBottomBar } from '@/ui/messages/bottomBar'

/**
 * Returns the `onLayout` of a screen's bottom bar. While the screen is in front, messages open above that bar. `lift`
 * is the room between the bar and the lower edge.
 */
export function useMeasuredBar(lift = 0) {
  const [height, setHeight] = useState(0)
  useBottomBar(lift + height, useIsFocused())
  return ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
}
