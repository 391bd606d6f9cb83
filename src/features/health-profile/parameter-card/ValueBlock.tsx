/*
 * Draws the pressable top of a parameter's card: the name with its value in one row, and the
 * normal range in a second. The rules in `parameterRules` decide the value's colour, whether it is
 * set as a number or in words, and the range's text. The component holds no state, and a press
 * anywhere on it goes to `onPress`.
 */
import { StyleSheet, View } from 'react-native'
import type { InvestigationDataPoint, InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import {
  isMeasured,
  normalRangeText,
  valueColor,
} from '@/features/health-profile/parameter-card/parameterRules'
import { Hatching } from '@/features/health-profile/parameter-card/pictures/Hatching'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type ValueBlockProps = {
  detail: InvestigationEntry['master_investigation_detail']
  /**
   * Without a point, the first row holds only the name. The range can still be shown, since it
   * comes from `detail`.
   */
  point?: InvestigationDataPoint
  /** The trend is open below. Its hatched band is explained here. */
  isOverTrend: boolean
  onPress: () => void
}

/** A parameter's name and value, and its normal range. */
export function ValueBlock({ detail, point, isOverTrend, onPress }: ValueBlockProps) {
  // Limits of 0.66 and 1.25 give "0.66 - 1.25". An empty text removes the whole second row, and
  // with it the hatched swatch, even over an open trend.
  const range = normalRangeText(detail)
  return (
    <BasePressable onPress={onPress} customStyle={styles.block}>
      <View style={styles.row}>
        <Text style={styles.name}>{detail.investigation_name}</Text>
        {point && (
          <Text
            maxFontSizeMultiplier={1.3}
            style={[
              styles.value,
              !isMeasured(detail) && styles.inWords,
              { color: valueColor(detail, point) },
            ]}
          >
            {point.investigation_value}
            {detail.unit ? <Text style={styles.unit}> {detail.unit}</Text> : null}
          </Text>
        )}
      </View>
      {range !== '' && (
        <View style={[styles.row, styles.rangeRow]}>
          <View style={styles.legend}>
            {isOverTrend && (
              <View style={styles.swatch}>
                <Hatching width={12} height={12} step={4} />
              </View>
            )}
            <Text style={styles.rangeLabel}>Normal Range</Text>
          </View>
          <Text style={styles.range}>{range}</Text>
        </View>
      )}
    </BasePressable>
  )
}

/**
 * Shared by the value and the range, so that a long text wraps and leaves room for what stands to
 * its left. In a row 300 points wide, it takes at most 180. `as const` keeps 'right' a literal
 * type, which the text style requires.
 */
const beside = { flexShrink: 1, maxWidth: '60%', textAlign: 'right' } as const

/**
 * `inWords` is applied after `value` and overrides its font and size, 16 instead of 22.
 */
const styles = StyleSheet.create({
  block: { gap: 4, paddingTop: 4, paddingHorizontal: 16, paddingBottom: 14 },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  rangeRow: { alignItems: 'flex-start' },
  name: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 14, lineHeight: 22 },
  value: { ...beside, fontFamily: Fonts.manropeExtraBold, fontSize: 22, lineHeight: 28 },
  inWords: { fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 22 },
  unit: { fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.grey80 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { borderRadius: 2, backgroundColor: Colors.astonGreen05, overflow: 'hidden' },
  rangeLabel: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
  range: { ...beside, fontFamily: Fonts.manropeSemiBold, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
})
