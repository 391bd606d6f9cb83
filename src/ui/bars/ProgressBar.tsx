import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'

type ProgressBarProps = {
  /** null while it isn't known: the track is empty. */
  currentValue?: number | null
  totalValue?: number | null
  startColor?: string
  endColor?: string
  containerStyle?: StyleProp<ViewStyle>
  titleComponent?: ReactNode
}

export function ProgressBar(props: ProgressBarProps) {
  const { currentValue = 1, totalValue = 3, containerStyle, titleComponent } = props
  const { startColor = Colors.mint, endColor = Colors.green100 } = props
  const percent = currentValue && totalValue ? (currentValue / totalValue) * 100 : 0
  return (
    <View style={styles.row}>
      {titleComponent}
      <View
        accessibilityRole="progressbar"
        aria-label="Progress"
        aria-valuenow={percent}
        aria-valuemin={0}
        aria-valuemax={100}
        style={[styles.track, containerStyle]}
      >
        <LinearGradient
          colors={[startColor, endColor]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.fill, { width: `${percent}%` }]}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  track: {
    width: H(80),
    height: V(8),
    borderRadius: H(4),
    backgroundColor: Colors.grey20,
  },
  fill: { height: '100%', borderRadius: H(4) },
})
