import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'

/** The bar's height, without `floor`. */
export const barHeight = (hasSecondRow: boolean) => V(hasSecondRow ? 135 : 85)

type BarPanelProps = {
  /** An icon, drawn on a coloured tile. `picture` has no tile. */
  icon?: ReactNode
  picture?: ReactNode
  /** Two short lines. */
  summary: ReactNode
  button?: ReactNode
  secondRow?: ReactNode
  /** How much of the bar lies under the tab bar or the system's bar. */
  floor?: number
}

/** The common frame of the cart's bar and a member's bar. */
export function BarPanel({ icon, picture, summary, button, secondRow, floor = 0 }: BarPanelProps) {
  const size = { minHeight: barHeight(Boolean(secondRow)) + floor, paddingBottom: V(16) + floor }
  return (
    <BottomStickySection style={[styles.panel, size]}>
      <View style={styles.row}>
        {picture ?? <View style={styles.icon}>{icon}</View>}
        <View style={styles.summary}>{summary}</View>
        {button}
      </View>
      {secondRow}
    </BottomStickySection>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    paddingTop: V(18),
    paddingHorizontal: H(16),
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: Colors.grey10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: H(8) },
  icon: {
    width: H(36),
    height: H(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: H(12),
    backgroundColor: Colors.orange10,
  },
  summary: { flex: 1, alignItems: 'flex-start' },
})
