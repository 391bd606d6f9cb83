import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'

/** A screen's bottom bar and what stands on it. Messages open above them all. */
export function BottomBarGroup({ children }: { children: ReactNode }) {
  const measure = useMeasuredBar()
  return <View onLayout={measure}>{children}</View>
}
