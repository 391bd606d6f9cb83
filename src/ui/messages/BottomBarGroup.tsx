import { useIsFocused } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useBottomBar } from '@/ui/messages/bottomBar'

/** A screen's bottom bar and what stands on it. Messages open above them all. */
export function BottomBarGroup({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState(0)
  useBottomBar(height, useIsFocused())
  return <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>
}
