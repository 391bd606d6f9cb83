/*
 * Shows one value from an uploaded report as a card: its name and value, its normal range, whether
 * it was synced, and a button for reviewing it. The card keeps no state: what it shows follows
 * from `item`, and a press hands that same item to `goToReviewScreen`, so the parent decides where
 * the review opens.
 */
import { StyleSheet, View } from 'react-native'
import type { ExternalInvestigationResult } from '@/core/api/health/externalReportRecords'
import { normalRangeOf } from '@/features/health-uploads/uploaded-report/normalRangeOf'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { sign } from '@/ui/pictures/Sign'
import { Text } from '@/ui/text/Text'

/**
 * Made once, outside the component, so that a new render doesn't get a new icon type and mount it
 * again.
 */
const ReviewIcon = sign('review')

type KezCardWithoutGraphProps = {
  /**
   * Fields may be missing. Without `uom` no unit is drawn, and without a name the button is
   * labelled just "Review". An empty range leaves "Normal Range" with no space after it.
   */
  item: ExternalInvestigationResult
  goToReviewScreen: (item: ExternalInvestigationResult) => void
}

/** A value that was read out of an uploaded report. */
export const KezCardWithoutGraph = ({ item, goToReviewScreen }: KezCardWithoutGraphProps) => (
  <View testID="value" style={styles.card}>
    <View style={styles.row}>
      <Text style={styles.name}>{item.investigation_name}</Text>
      <Text style={styles.value}>
        {item.investigation_value}
        {!!item.uom && <Text style={styles.unit}>{` ${item.uom}`}</Text>}
      </Text>
    </View>
    <Text style={styles.range}>{`Normal Range ${normalRangeOf(item)}`.trim()}</Text>
    <View style={[styles.row, styles.last]}>
      <Text style={styles.synced}>{item.is_synced_to_health_profile && 'Synced to Health Profile'}</Text>
      <BasePressable
        accessibilityLabel={`Review ${item.investigation_name ?? ''}`.trim()}
        hitSlop={10}
        onPress={() => goToReviewScreen(item)}
        customStyle={styles.review}
      >
        <ReviewIcon size={15} color={Colors.astonGreen100} />
        <Text style={styles.reviewText}>Review</Text>
      </BasePressable>
    </View>
  </View>
)

/**
 * A long name wraps within 65% of the row, which leaves room for the value. `baseline` lines up
 * the two font sizes. `last` comes after `row` in the style array, so its `center` replaces that
 * alignment in the bottom row.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: 20,
    paddingTop: 16,
    paddingBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', gap: 12 },
  name: { maxWidth: '65%', flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: 15, lineHeight: 21 },
  value: {
    flexShrink: 1,
    fontFamily: Fonts.manropeBold,
    fontSize: 16,
    lineHeight: 21,
    color: Colors.astonGreen60,
    textAlign: 'right',
  },
  unit: { fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.grey80 },
  range: {
    marginTop: 4,
    fontFamily: Fonts.manropeMedium,
    fontSize: 12,
    lineHeight: 17,
    color: Colors.grey80,
  },
  last: { alignItems: 'center', marginTop: 14 },
  synced: { fontFamily: Fonts.manropeMedium, fontSize: 11, fontStyle: 'italic', color: Colors.grey80 },
  review: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  reviewText: { fontFamily: Fonts.manropeBold, fontSize: 13, color: Colors.astonGreen100 },
})
