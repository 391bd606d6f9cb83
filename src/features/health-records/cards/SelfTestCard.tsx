/*
 * Shows one measurement with its current value, its normal range and its history inside the common
 * record card. What counts as the value and the range comes from vitalRules, while RecordCard gets
 * the functions that save the bookmark and delete the record. Both requests find the measurement
 * by member, time and kind, not by the record's own id.
 */
import { StyleSheet, View } from 'react-native'
import type { VitalRecord } from '@/core/api/health/healthRecords'
import { bookmarkSelfTest, deleteBloodPressureDataPoint } from '@/core/api/health/vitalsApi'
import { NoteSign } from '@/features/health-records/cards/pictures/recordSigns'
import { RecordCard, recordNameOf } from '@/features/health-records/cards/RecordCard'
import type { RecordCardProps } from '@/features/health-records/cards/recordChanges'
import { CurrentValue } from '@/features/health-records/cards/self-test/CurrentValue'
import { History } from '@/features/health-records/cards/self-test/History'
import {
  currentValue,
  isBloodPressure,
  normalRange,
} from '@/features/health-records/cards/self-test/vitalRules'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** A blood pressure or a blood sugar that the customer measured. */
export function SelfTestCard(props: RecordCardProps<VitalRecord>) {
  // This id is the member's, not the record's. It may be missing, and then the requests go out
  // without it.
  const { item, id } = props
  // A record without a kind is sent as blood sugar. The label below doesn't use this default,
  // since isBloodPressure looks at the record itself.
  const { timestamp: recorded_at = '', vital = 'blood-sugar' } = item
  const what = isBloodPressure(item) ? 'Blood Pressure' : 'Blood Sugar'
  const { systolic_value, diastolic_value, value } = currentValue(item)
  // The values 120 and 80 become "120/80". A missing or zero part is dropped together with its
  // slash, and if both are gone, the single value is used.
  const amount = [systolic_value, diastolic_value].filter(Boolean).join('/') || value
  // The wanted bookmark is sent as a word: true becomes "add" and false becomes "remove". The
  // deletion is the same call for both kinds, which are told apart by vital. If there is no
  // amount, the name is only the kind, such as "Blood Sugar".
  return (
    <RecordCard
      {...props}
      recordType="self-test"
      saveBookmark={isWanted =>
        bookmarkSelfTest(
          { recorded_at, action: isWanted ? 'add' : 'remove', customer_relation_id: id },
          vital,
        )
      }
      bookmarkFailure="Failed to bookmark self test"
      deleteRecord={() => deleteBloodPressureDataPoint(id, recorded_at, vital)}
      deletionFailure="Failed to delete self test"
      icon={<NoteSign />}
      title="Self Test"
      // There may be several in a day.
      name={recordNameOf([what, amount].filter(Boolean).join(' '), item)}
      subtitle={what}
    >
      <View style={styles.box}>
        <View style={styles.row}>
          <Text style={styles.label}>Current Value</Text>
          <CurrentValue record={item} />
        </View>
        <View style={styles.row}>
          <Text style={styles.label}>Normal Range</Text>
          <Text style={styles.range}>{normalRange(item)}</Text>
        </View>
      </View>
      <Text style={styles.title}>History</Text>
      {/* The list reuses cards. The key makes each record's history start unscrolled. */}
      <History key={item.key} record={item} />
    </RecordCard>
  )
}

/**
 * The range may shrink, so a long one wraps in its row and leaves room for the label.
 */
const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 16, padding: 12, borderRadius: 8, backgroundColor: Colors.grey05 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.grey80 },
  range: { flexShrink: 1, fontFamily: Fonts.manropeBold, fontSize: 12 },
  title: { marginTop: 16, fontFamily: Fonts.manropeBold, fontSize: 14 },
})
