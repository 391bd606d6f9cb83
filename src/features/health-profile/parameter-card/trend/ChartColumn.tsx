/*
 * Draws one value's date under the plot and makes the full height of its column pressable. It
 * draws no point itself. As one radio button of the trend's group, it reports a press with its own
 * point and learns from `isChosen` whether to stand out.
 */
import { StyleSheet } from 'react-native'
import type { ChartPoint } from '@/features/health-profile/parameter-card/trend/chartPoints'
import { CHART_HEIGHT, COLUMN_WIDTH, PLOT } from '@/features/health-profile/parameter-card/trend/chartScale'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type ChartColumnProps = { point: ChartPoint; isChosen: boolean; onPress: (point: ChartPoint) => void }

/** The customer can press anywhere in a value's column, even on the date. */
export function ChartColumn({ point, isChosen, onPress }: ChartColumnProps) {
  // The spoken label uses the result as reported, so "<0.5" is read out with its sign although it
  // is plotted at 0.5.
  const { label1, label2 } = point.labelProps
  return (
    <BasePressable
      noFeedback
      accessibilityRole="radio"
      accessibilityLabel={`${label1} ${label2}: ${point.investigation_value}`}
      aria-checked={isChosen}
      onPress={() => onPress(point)}
      customStyle={styles.column}
    >
      <Text maxFontSizeMultiplier={1.2} style={[styles.label, isChosen && styles.chosen]}>
        {`${label1}\n${label2}`}
      </Text>
    </BasePressable>
  )
}

/**
 * The padding puts the date below the plot: 8 + 120 + 6 = 134. Two lines of 13 end at 160, within
 * the height of 168.
 */
const styles = StyleSheet.create({
  column: { width: COLUMN_WIDTH, height: CHART_HEIGHT, paddingTop: PLOT.top + PLOT.height + 6 },
  label: {
    fontFamily: Fonts.manropeMedium,
    fontSize: 10,
    lineHeight: 13,
    textAlign: 'center',
    color: Colors.stone,
  },
  chosen: { fontFamily: Fonts.manropeBold, color: Colors.grey100 },
})
