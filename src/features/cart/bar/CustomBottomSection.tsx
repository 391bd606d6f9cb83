import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { H, V } from '@/ui/scale'

type CustomBottomSectionProps = {
  leftSection?: ReactNode
  rightSection?: ReactNode
  /** Any value but 0 chooses the narrow side margins. */
  paddingHorizontal?: number
}

/** The frame of a screen's own bottom bar: usually a price, and a button at the end. */
export function CustomBottomSection({
  leftSection,
  rightSection,
  paddingHorizontal,
}: CustomBottomSectionProps) {
  const measure = useMeasuredBar()
  return (
    <BottomStickySection onLayout={measure} style={styles.panel}>
      <View style={[styles.row, { marginHorizontal: H(paddingHorizontal ? 16 : 24) }]}>
        <View style={styles.left}>{leftSection}</View>
        <View>{rightSection}</View>
      </View>
    </BottomStickySection>
  )
}

const styles = StyleSheet.create({
  panel: {
    paddingBottom: V(2),
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    backgroundColor: Colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: V(16) },
  left: { flex: 1 },
})
