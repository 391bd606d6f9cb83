import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { LoadingDots } from '@/ui/loading/LoadingDots'

export function Loader({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.wrapper, style]} accessibilityRole="progressbar" accessibilityLabel="Loading">
      <LoadingDots style={styles.dots} />
    </View>
  )
}

const styles = StyleSheet.create({
  wrapper: { display: 'flex', height: '100%', alignItems: 'center', justifyContent: 'center' },
  dots: { width: 100, height: 100 },
})
