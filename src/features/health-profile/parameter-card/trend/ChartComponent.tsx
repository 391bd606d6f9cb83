/*
 * Lays out a parameter's values as columns of a chart that scrolls sideways, and marks one of
 * them. The outer component measures the width and contains drawing errors. The inner one turns
 * the data points into columns and derives one scale from them and the normal range. Layers that
 * share this geometry are stacked in order: highlight, normal range, line, and the pressable
 * columns on top. A press only calls `increase`; the mark moves when `chosen` changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { InvestigationDataPoint, InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { ChartColumn } from '@/features/health-profile/parameter-card/trend/ChartColumn'
import {
  useSerializedData,
  type ChartPoint,
} from '@/features/health-profile/parameter-card/trend/chartPoints'
import {
  CHART_HEIGHT,
  COLUMN_WIDTH,
  heightOf,
  RIGHT_SPACE,
  scaleOf,
} from '@/features/health-profile/parameter-card/trend/chartScale'
import { Highlight } from '@/features/health-profile/parameter-card/trend/Highlight'
import { Reveal } from '@/features/health-profile/parameter-card/trend/Reveal'
import { SafeNormalRangeOverlay } from '@/features/health-profile/parameter-card/trend/SafeNormalRangeOverlay'
import { TrendLine } from '@/features/health-profile/parameter-card/trend/TrendLine'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'

/** The distance between the card and the window's edges, on both sides together. */
const CARD_MARGINS = 40

type ChartComponentProps = {
  item: InvestigationEntry
  /** The value that the card shows. If it is missing, the trend marks the newest value. */
  chosen?: InvestigationDataPoint
  /** Called with the value that the customer has pressed. */
  increase: (point: ChartPoint) => void
}

/** A parameter's values over time, the newest at the right. */
export function ChartComponent(props: ChartComponentProps) {
  // The card's width on a phone. With this guess, the trend needn't wait until it is measured.
  const [width, setWidth] = useState(useWindowDimensions().width - CARD_MARGINS)
  return (
    <View style={styles.room} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <ErrorBoundary place="Trend">
        <Chart {...props} width={width} />
      </ErrorBoundary>
    </View>
  )
}

function Chart({ item, chosen, increase, width }: ChartComponentProps & { width: number }) {
  const {
    serializedData: columns,
    fakeEntriesLength,
    ...extremes
  } = useSerializedData(item.investigation_data_points)
  const range = item.master_investigation_detail.reference_range?.normal_range ?? {}
  // With a range of 60 to 100 and values of 80 and 120, the scale starts at 48 and spans 144, so
  // 120 is drawn at a height of 68.
  const { scale, band } = scaleOf(range, extremes)

  const contentWidth = Math.max(width, columns.length * COLUMN_WIDTH + RIGHT_SPACE)
  // The columns are aligned to the right. Three values get four empty columns, so seven need 7 *
  // 50 + 29 = 379 points. In a width of 350 the first column starts at 0, in a width of 500 at
  // 121.
  const firstLeft = contentWidth - RIGHT_SPACE - columns.length * COLUMN_WIDTH
  const centreOf = (column: number) => firstLeft + (column + 0.5) * COLUMN_WIDTH
  // Results without a number are left out, so the line runs straight from the value before to the
  // value after.
  const places = columns.flatMap(({ value, hide }, column) =>
    hide || value === undefined ? [] : { x: centreOf(column), y: heightOf(value, scale) },
  )

  const last = columns.length - 1
  const found = columns.findIndex(column => !column.hide && chosen && isSame(column, chosen))
  // `serialize` puts the newest value last, so the last column is marked if nothing is chosen or
  // the chosen value is no longer there.
  const highlighted = found < 0 ? last : found

  const scroller = useRef<ScrollView>(null)
  // Centres the marked column, but stops at the content's right end. With a width of 350 and a
  // content of 379, the last column's centre is 325: centring asks for 150, and the limit gives
  // 29.
  const target = Math.min(centreOf(highlighted) - width / 2, contentWidth - width)
  const moveToHighlighted = useEffectEvent(() => {
    // Jump close to the value first, then scroll. A trend may be years long.
    scroller.current?.scrollTo({ x: target - width / 2, animated: false })
    scroller.current?.scrollTo({ x: target })
  })
  // A change of `chosen` alone doesn't scroll, so a pressed column stays under the finger.
  useEffect(() => moveToHighlighted(), [item.investigation_data_points, width])
  // The part further left is drawn when the customer scrolls there.
  const [reached, setReached] = useState(target)
  const from = reached - width

  // Stands after the hooks, which have to run in the same order in every render.
  if (columns.length === 0) return null
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent: { contentOffset } }) => {
        // `reached` only ever falls, so what has been drawn stays. With a width of 350 and
        // `reached` at 1000, the chart is drawn from 650, and more is added once the customer
        // scrolls below 825. Most scroll events thus cause no render.
        if (contentOffset.x < reached - width / 2) setReached(contentOffset.x)
      }}
    >
      <View style={{ width: contentWidth, height: CHART_HEIGHT }}>
        <Highlight columnsFromRight={last - highlighted} />
        <SafeNormalRangeOverlay width={contentWidth} from={from} scale={scale} band={band} />
        <Reveal width={width}>
          <TrendLine width={contentWidth} from={from} places={places} />
        </Reveal>
        <View role="radiogroup" aria-label="Trend" style={styles.columns}>
          {columns.map(
            (point, column) =>
              !point.hide &&
              centreOf(column) > from && (
                <ChartColumn
                  key={column}
                  point={point}
                  isChosen={column === highlighted}
                  onPress={increase}
                />
              ),
          )}
        </View>
      </View>
    </ScrollView>
  )
}

/**
 * Compares fields, because `serialize` copies each point and the objects are never identical.
 */
const isSame = (one: InvestigationDataPoint, other: InvestigationDataPoint) =>
  one.id === other.id &&
  one.reported_at === other.reported_at &&
  one.investigation_value === other.investigation_value

/**
 * Anchored at the right, so that leaving out columns on the left doesn't move the others.
 */
const styles = StyleSheet.create({
  room: { height: CHART_HEIGHT, marginBottom: 12 },
  columns: { position: 'absolute', top: 0, right: RIGHT_SPACE, flexDirection: 'row' },
})
