import { StyleSheet, View } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { PLOT, TILE_WIDTH, tilesAcross } from '@/features/health-profile/parameter-card/trend/chartScale'
import { Colors } from '@/ui/kit/colors'

const HEIGHT = PLOT.top + PLOT.height + 8

type Place = { x: number; y: number }

type TrendLineProps = { width: number; from: number; places: Place[] }

/** The values as points, from left to right, and the line that connects them. */
export function TrendLine({ width, from, places }: TrendLineProps) {
  const line = places.map(({ x, y }, at) => `${at ? 'L' : 'M'}${x} ${y}`).join('')
  // One path draws all points. Each stroke is almost without length, and its round ends make a disc.
  const points = places.map(({ x, y }) => `M${x} ${y}h.01`).join('')
  const tiles = tilesAcross(width, from)
  return (
    <View style={[styles.row, { marginLeft: tiles[0] }]}>
      {tiles.map(left => (
        <Svg
          key={left}
          width={TILE_WIDTH}
          height={HEIGHT}
          viewBox={`${left} 0 ${TILE_WIDTH} ${HEIGHT}`}
          fill="none"
          strokeLinecap="round"
          strokeLinejoin="round"
          style={styles.tile}
        >
          <Path d={line} stroke={Colors.grey80} strokeWidth={2} />
          <Path d={points} stroke={Colors.white} strokeWidth={16} />
          <Path d={points} stroke={Colors.astonGreen40} strokeWidth={12} />
        </Svg>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Otherwise a browser would make the tiles narrower.
  tile: { flexShrink: 0 },
})
