/*
 * Draws the table that `historyTable` computes: a fixed column of row names beside a horizontal
 * scroller with one column for each day. Both parts take their row heights from one list, because
 * they are laid out separately and would otherwise drift apart. The scroller writes its position
 * to an animated value, which moves the bar below without a render. The first scroll also sets a
 * state that draws the remaining days.
 */
import { useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import type { VitalRecord } from '@/core/api/health/healthRecords'
import { historyTable } from '@/features/health-records/cards/self-test/vitalRules'
import { system } from '@/platform/device/system'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * Grows with the customer's text size but never shrinks below 92: a font scale of 1.5 gives 138,
 * one of 0.8 still 92.
 */
const COLUMN_WIDTH = 92 * Math.max(1, system.fontScale)
/**
 * The columns that fit on the screen. The others are drawn at the first scroll: each card has a history, which may go
 * back for years.
 */
const FIRST_COLUMNS = Math.ceil(system.windowSize().width / COLUMN_WIDTH)
const LINE_HEIGHT = 16
const CELL_PADDING = 8
const VALUES_PER_LINE = 2
/** The scroll bar counts this much of the table as visible. */
const BAR_SPAN = 200

/** The readings by day. The first column doesn't scroll. */
export function History({ record }: { record: VitalRecord }) {
  // Each row has one cell for each header, in the same order, so a column's index finds its cells.
  const { headers, rows } = historyTable(record)
  // The initializer runs once, so the same animated value serves the scroller and the bar for as
  // long as the table is mounted.
  const [offset] = useState(() => new Animated.Value(0))
  const [isScrolled, setScrolled] = useState(false)
  // Counts all days, even those not drawn yet. The scroller thus has its full range from the start
  // and doesn't jump when the rest appear.
  const width = headers.length * COLUMN_WIDTH
  // The fullest cell sets the row's height: three readings take two lines, which is 2 * 16 + 2 * 8
  // = 48 at normal text size. The final 1 keeps a line for the dash in empty cells and gives a
  // valid maximum if there are no days.
  const heights = rows.map(({ cells }) => ({
    minHeight: heightOf(Math.max(...cells.map(values => Math.ceil(values.length / VALUES_PER_LINE)), 1)),
  }))

  return (
    <>
      <View style={styles.table}>
        <View style={styles.headerGround} />
        <View>
          <Text style={[styles.cell, styles.header, styles.name]}>Type</Text>
          {rows.map(({ name }, row) => (
            <Text key={name} style={[styles.cell, styles.name, heights[row]]}>
              {name}
            </Text>
          ))}
        </View>
        <Animated.ScrollView
          horizontal
          tabIndex={0}
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
            ...nativeDriver,
            // Runs on each scroll event, but only the first one changes the state.
            listener: () => setScrolled(true),
          })}
          contentContainerStyle={{ width }}
        >
          {(isScrolled ? headers : headers.slice(0, FIRST_COLUMNS)).map((day, column) => (
            <View key={day}>
              <Text style={[styles.cell, styles.header]}>{day}</Text>
              {rows.map(({ name, cells }, row) => (
                <Text key={name} style={[styles.cell, heights[row]]}>
                  {inPairs(cells[column]!)}
                </Text>
              ))}
            </View>
          ))}
        </Animated.ScrollView>
      </View>
      {width > BAR_SPAN && <ScrollBar offset={offset} width={width} />}
    </>
  )
}

function ScrollBar({ offset, width }: { offset: Animated.Value; width: number }) {
  // The bar's length and its movement shrink by the same share. For a table 400 wide the share is
  // 0.5: the bar is 100 long and moves 50 when the table scrolls by 100.
  const share = BAR_SPAN / width
  const translateX = Animated.multiply(offset, share)
  return (
    <View style={styles.track}>
      <Animated.View
        testID="History bar"
        style={[styles.thumb, { width: BAR_SPAN * share, transform: [{ translateX }] }]}
      />
    </View>
  )
}

/** The height of a row's highest cell in the customer's text size. The first column stands apart and needs it, too. */
const heightOf = (lines: number) => Math.ceil(lines * LINE_HEIGHT * system.fontScale) + 2 * CELL_PADDING

/**
 * Three readings "95", "102" and "110" become "95, 102," and "110" on two lines. A day without
 * readings gives a dash.
 */
function inPairs(values: string[]): string {
  const lines: string[] = []
  for (let at = 0; at < values.length; at += VALUES_PER_LINE)
    lines.push(values.slice(at, at + VALUES_PER_LINE).join(', '))
  return lines.join(',\n') || '-'
}

const styles = StyleSheet.create({
  table: {
    flexDirection: 'row',
    marginTop: 8,
    borderRadius: 8,
    backgroundColor: Colors.snow,
    overflow: 'hidden',
  },
  headerGround: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: heightOf(1),
    backgroundColor: Colors.grey10,
  },
  cell: {
    width: COLUMN_WIDTH,
    paddingVertical: CELL_PADDING,
    paddingHorizontal: 4,
    fontFamily: Fonts.manropeMedium,
    fontSize: 12,
    lineHeight: LINE_HEIGHT,
    textAlign: 'center',
  },
  header: { minHeight: heightOf(1), fontFamily: Fonts.manropeBold },
  name: { paddingLeft: 12, textAlign: 'left' },
  track: {
    alignSelf: 'center',
    width: 170,
    height: 4,
    marginTop: 12,
    borderRadius: 2,
    backgroundColor: Colors.grey10,
    overflow: 'hidden',
  },
  thumb: { height: 4, borderRadius: 2, backgroundColor: Colors.grey60 },
})
