import { StyleSheet } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'

type HatchingProps = {
  width: number
  height: number
  /** The distance from one stroke to the next. */
  step: number
}

/** Diagonal strokes that mark a normal range. The frame cuts them off. */
export const Hatching = ({ width, height, step }: HatchingProps) => (
  <Svg width={width} height={height} stroke={Colors.astonGreen40} strokeWidth={0.7} style={styles.frame}>
    <Path d={strokes(width, height, step)} />
  </Svg>
)

/** The strokes go up to the right. They pass through the frame's corners, so that frames side by side match. */
function strokes(width: number, height: number, step: number): string {
  const count = Math.ceil((width + height) / step)
  return Array.from(
    { length: count },
    (_, at) => `M${at * step - height} ${height}l${height}-${height}`,
  ).join('')
}

// Otherwise a browser would make frames side by side narrower.
const styles = StyleSheet.create({ frame: { flexShrink: 0 } })
