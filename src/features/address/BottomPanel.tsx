import { useIsFocused } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { moderateHorizontalScale as H } from '@/ui/scale'

/** The foot of the map and of the form. Messages open above it. */
export function BottomPanel({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState(0)
  useBottomBar(height, useIsFocused())
  return (
    <BottomStickySection
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={styles.panel}
    >
      {children}
    </BottomStickySection>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    gap: 12,
    paddingTop: 14,
    paddingBottom: 16,
    paddingHorizontal: H(16),
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
})
