/*
 * Writes the record's current reading as one line of text. Blood pressure becomes a pair such as
 * "120/80 mm/HG", in which each number has its own flag: a high 150 can be red beside a green 80.
 * Other readings show one value with its unit.
 */
import { StyleSheet } from 'react-native'
import type { VitalRecord } from '@/core/api/health/healthRecords'
import { CardColors } from '@/features/health-records/cards/colors'
import { currentValue, isBloodPressure } from '@/features/health-records/cards/self-test/vitalRules'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** Red outside the normal range, green within. */
const Value = ({ value, isAbnormal }: { value?: string | number; isAbnormal?: boolean }) => (
  <Text style={[styles.value, isAbnormal && styles.abnormal]}>{value}</Text>
)

export function CurrentValue({ record }: { record: VitalRecord }) {
  const current = currentValue(record)
  const { systolic_value, diastolic_value, value, unit, is_abnormal } = current
  // `Number` turns an empty string into 0 and a missing value into NaN, so the pair appears only
  // if both numbers are there and not zero. Otherwise the line falls back to `value` and `unit`.
  if (isBloodPressure(record) && Number(systolic_value) && Number(diastolic_value))
    return (
      <Text style={styles.line}>
        <Value value={systolic_value} isAbnormal={current.is_abnormal_systolic} />/
        <Value value={diastolic_value} isAbnormal={current.is_abnormal_diastolic} /> mm/HG
      </Text>
    )
  return (
    <Text style={[styles.line, is_abnormal && styles.abnormalLine]}>
      {' '}
      <Value value={value} isAbnormal={is_abnormal} /> {unit}
    </Text>
  )
}

const styles = StyleSheet.create({
  line: { flexShrink: 1, fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.grey80 },
  abnormalLine: { fontFamily: Fonts.manropeBold, color: Colors.red100 },
  value: { fontFamily: Fonts.manropeExtraBold, fontSize: 12, color: CardColors.inRange },
  abnormal: { color: Colors.red100 },
})
