import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'

export function ProductPlaceholder() {
  const statusBar = useEdgeInset('top')
  const paddingTop = system.os === 'ios' ? V(70) : statusBar + V(20)
  return (
    <View accessible role="progressbar" aria-label="Loading" style={[styles.layer, { paddingTop }]}>
      <Shimmer style={styles.block} />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, paddingHorizontal: H(20), backgroundColor: Colors.white },
  block: { width: '100%', height: V(250), borderRadius: H(20) },
})
