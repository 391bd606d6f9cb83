import { StyleSheet, View } from 'react-native'
import { Line, Svg } from 'react-native-svg'

type DashedDividerProps = {
  dashSize: number
  dashGap: number
  color: string
  thickness: number
  marginTop?: number
  marginBottom?: number
}

/**
 * One drawn line. Cards in long lists have several dividers. If each dash were a view, there would be more dashes than
 * other views.
 */
export function DashedDivider(props: DashedDividerProps) {
  const { dashSize, dashGap, color, thickness, marginTop, marginBottom } = props
  const middle = thickness / 2
  return (
    <View style={[styles.dashedDividerStyle, { marginTop, marginBottom }]}>
      <Svg width="100%" height={thickness}>
        <Line
          x1={0}
          x2="100%"
          y1={middle}
          y2={middle}
          stroke={color}
          strokeWidth={thickness}
          strokeDasharray={[dashSize, dashGap]}
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({ dashedDividerStyle: { flexDirection: 'row', overflow: 'hidden' } })
