/*
 * Lays its children out in a sticky section at the bottom and reports that section's size to the
 * message layer.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { H } from '@/ui/scale'

/** The foot of the map and of the form. Messages open above it. */
export function BottomPanel({ children }: { children: ReactNode }) {
  // Given to onLayout, which fires again when the children change the panel's height.
  const measure = useMeasuredBar()
  return (
    <BottomStickySection onLayout={measure} style={styles.panel}>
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
