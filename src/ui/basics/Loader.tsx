/*
 * Centres the loading dots in a box as high as its parent, which screen readers meet as a progress
 * bar. The caller's `style` comes last, so it can replace the full height.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { LoadingDots } from '@/ui/loading/LoadingDots'

export function Loader({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.loaderWrapper, style]} accessibilityRole="progressbar" accessibilityLabel="Loading">
      <LoadingDots style={styles.loader} />
    </View>
  )
}

const styles = StyleSheet.create({
  loaderWrapper: { display: 'flex', height: '100%', alignItems: 'center', justifyContent: 'center' },
  loader: { width: 100, height: 100 },
})
