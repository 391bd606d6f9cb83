import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Line, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'

type TrackerCardProps = {
  icon?: ReactNode
  shouldHideTrakline?: boolean
  trackerLineColor?: string
  children: ReactNode
}

const LINE_TOP = 18
const DASH = 12
const STRIDE = 20

/** As many dashes as reach the next step's icon, below content of this height. */
const dashCount = (contentHeight: number) => Math.max(0, Math.ceil((contentHeight - 16) / STRIDE))

/** One step of the road: its icon, with a dashed line down to the next one, and its content. */
export function TrackerCard(props: TrackerCardProps) {
  const { icon, shouldHideTrakline = false, trackerLineColor = Colors.green100, children } = props
  const [contentHeight, setContentHeight] = useState(220)
  const dashes = shouldHideTrakline ? 0 : dashCount(contentHeight)
  return (
    <View>
      {dashes > 0 && <TrackLine dashes={dashes} color={trackerLineColor} />}
      <View style={styles.icon}>{icon}</View>
      <View
        onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        style={styles.content}
      >
        {children}
      </View>
    </View>
  )
}

function TrackLine({ dashes, color }: { dashes: number; color: string }) {
  const height = (dashes - 1) * STRIDE + DASH
  return (
    <View style={styles.line}>
      <Svg width={2} height={height}>
        {/* The round ends add a point to either side of a dash. */}
        <Line
          x1={1}
          x2={1}
          y1={1}
          y2={height - 1}
          stroke={color}
          strokeWidth={2}
          strokeLinecap="round"
          strokeDasharray={[DASH - 2, STRIDE - DASH + 2]}
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  icon: { position: 'absolute', top: 0, left: 5, width: 20, height: 20 },
  line: { position: 'absolute', top: LINE_TOP, left: 14 },
  content: { marginLeft: 45 },
})
