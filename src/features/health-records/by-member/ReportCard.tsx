/*
 * Shows a report as a card: its date, patient and tests above, its buttons below. The props pass
 * on to ReportButtons, apart from the tests' names, which are used only here. Patient, tests and
 * date are also joined into the subject of the buttons, so the card's texts and its buttons
 * describe the report alike.
 */
import { StyleSheet, View } from 'react-native'
import { storedDateOf } from '@/core/dates/recordDates'
import { ReportDocument } from '@/features/health-records/by-member/pictures/documents'
import { ReportButtons, type ReportButtonsProps } from '@/features/health-records/by-member/ReportButtons'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ReportCardProps = ReportButtonsProps & {
  /** The tests that the report covers. If there are none, the card shows the file's name. */
  fileNameForKezReport: string
}

export function ReportCard({ fileNameForKezReport, ...buttons }: ReportCardProps) {
  const { item, filename } = buttons
  const { is_kez_report: isInteractive, patient_name: patient } = item
  // Empty if there is no date, and then left out of both the card and the subject.
  const date = storedDateOf(item)
  // A text of spaces only counts as no tests. A report with Vitamin D and Full Body Checkup shows
  // these, and one without tests shows its file, such as scan.pdf.
  const tests = fileNameForKezReport.trim() || filename
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <ReportDocument size={H(48)} isInteractive={isInteractive} />
        <View style={styles.texts}>
          {date !== '' && <Text style={styles.date}>{date}</Text>}
          <Text style={styles.title}>
            {patient ? `${patient} - ` : ''}
            <Text style={[styles.title, patient && styles.tests]}>{tests}</Text>
          </Text>
        </View>
      </View>
      <ReportButtons {...buttons} subject={[patient, tests, date].filter(Boolean).join(', ')} />
    </View>
  )
}

/**
 * The tests turn lighter only after a patient's name; on their own they keep the bold style of the
 * title.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 20,
    marginBottom: 16,
    padding: H(16),
    borderWidth: 1,
    borderColor: Colors.fog,
    borderRadius: H(12),
    backgroundColor: Colors.white,
    ...elevationShadowStyle(2),
  },
  top: { flexDirection: 'row', gap: H(12) },
  texts: { flex: 1, minHeight: H(48), justifyContent: 'center', gap: V(2) },
  date: { color: Colors.slate, fontFamily: Fonts.manropeSemiBold, fontSize: H(12), lineHeight: H(16) },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  tests: { color: Colors.slate, fontFamily: Fonts.manropeSemiBold },
})
