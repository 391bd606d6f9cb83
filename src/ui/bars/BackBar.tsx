import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import { BackControl } from '@/ui/bars/BackControl'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

type BackBarProps = {
  onPress: () => void
  /** Fills the rest of the bar. */
  children?: ReactNode
}

/** The small bar above a web page. A screen with a title takes `TitleBar`. */
export const BackBar = ({ onPress, children }: BackBarProps) => (
  <View style={[styles.bar, { paddingTop: useEdgeInset('top') }]}>
    <BackControl onPress={onPress} style={styles.back} />
    {children}
  </View>
)

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingRight: H(16),
    backgroundColor: Colors.white,
    boxShadow: `0 2px 4px ${system.os === 'ios' ? withOpacity(Colors.black, 0.06) : withOpacity(Colors.steel, 0.5)}`,
  },
  // The room around the arrow can be pressed too.
  back: { paddingHorizontal: H(16), paddingVertical: V(16) },
})
