/*
 * Shows one record as a row with its date and a person, and opens it on a press. MonthlyView uses
 * it for what is not a report. The file's name is not drawn, but it is in the spoken label and in
 * the record handed to onRecordPress, together with the list's type.
 */
import { StyleSheet, View } from 'react-native'
import type { HealthRecord } from '@/core/api/health/healthRecords'
import { storedDateOf } from '@/core/dates/recordDates'
import { PrescriptionDocument } from '@/features/health-records/by-member/pictures/documents'
import { type RecordListProps } from '@/features/health-records/by-member/recordTexts'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * ReportButtons and ReportCard build their props on this type, so a change here reaches them too.
 */
export type RecordItemProps = RecordListProps & { item: HealthRecord; filename: string }

/** A prescription, or another file, as a row that opens it. */
export function RecordItem({ item, filename, type, onRecordPress }: RecordItemProps) {
  // An empty string if there is no date to show; the label and the texts then leave it out.
  const date = storedDateOf(item)
  // The doctor comes first, and an empty name counts as missing: a record with only the owner
  // Meera shows Meera.
  const person = item.doctor_name || item.owner_name
  return (
    <BasePressable
      onPress={() => onRecordPress({ ...item, name: filename, type })}
      accessibilityLabel={[filename, date, person].filter(Boolean).join(', ')}
      customStyle={styles.row}
    >
      <PrescriptionDocument height={H(52)} />
      <View style={styles.texts}>
        {date !== '' && <Text style={styles.date}>{date}</Text>}
        {person && <Text style={styles.person}>{person}</Text>}
      </View>
      <ChevronRight size={16} color={Colors.slate} />
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: H(76),
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(16),
    marginBottom: 12,
    paddingVertical: V(12),
    paddingHorizontal: H(20),
    backgroundColor: Colors.white,
  },
  texts: { flex: 1, gap: V(2) },
  date: { color: Colors.slate, fontFamily: Fonts.manropeSemiBold, fontSize: H(12), lineHeight: H(16) },
  person: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
})
