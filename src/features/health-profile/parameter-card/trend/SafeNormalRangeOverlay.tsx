/*
 * Draws the normal range as a hatched band behind the trend. It converts the band's limits to
 * heights with the trend's own scale, cuts them to the plot and fills the result with tiles.
 */
import { StyleSheet, View } from 'react-native'
import { Hatching } from '@/features/health-profile/parameter-card/pictures/Hatching'
import {
  heightOf,
  PLOT,
  TILE_WIDTH,
  tilesAcross,
  type ChartScale,
} from '@/features/health-profile/parameter-card/trend/chartScale'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { Colors, withOpacity } from '@/ui/kit/colors'

type NormalRangeProps = {
  width: number
  from: number
  scale: ChartScale
  band: { top: number; bottom: number }
}

/** If the normal range can't be drawn, the trend is shown without it. */
export const SafeNormalRangeOverlay = (props: NormalRangeProps) => (
  <ErrorBoundary place="Normal range">
    <NormalRange {...props} />
  </ErrorBoundary>
)

function NormalRange({ width, from, scale, band }: NormalRangeProps) {
  const inPlot = (y: number) => Math.min(Math.max(y, PLOT.top), PLOT.top + PLOT.height)
  // Heights count downwards. With a minimum of 60, no maximum and a single value of 10, the scale
  // covers 8 to 38 and the band 60 to 80. Both edges are then held at 8, and nothing is drawn.
  const top = inPlot(heightOf(band.top, scale))
  const height = inPlot(heightOf(band.bottom, scale)) - top
  // Written as a negation so that NaN is turned away too.
  if (!(height > 0)) return null
  const tiles = tilesAcross(width, from)
  // The padding replaces the tiles left out before `from`, so the others keep their places.
  return (
    <View style={[styles.band, { top, width, height, paddingLeft: tiles[0] }]}>
      {tiles.map(left => (
        <Hatching key={left} width={TILE_WIDTH} height={height} step={6} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    flexDirection: 'row',
    backgroundColor: withOpacity(Colors.astonGreen40, 0.06),
    overflow: 'hidden',
  },
})
