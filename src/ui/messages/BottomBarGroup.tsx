import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'

/** A screen's bottom bar, and the views directly above it. Messages open above all of them. */
export function BottomBarGroup({ children }: { children: ReactNode }) {
  const measure = useMeasuredBar()
  return <View onLayout={measure}>{children}</View>
}
