/*
 * Draws one row of the list in RecordTab: a month's heading, if there is one, and the records
 * below it. File names are worked out here and handed down with the press handler, and the card or
 * row puts them into the record that it opens.
 */
import { StyleSheet } from 'react-native'
import type { HealthRecord } from '@/core/api/health/healthRecords'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { RecordItem } from '@/features/health-records/by-member/RecordItem'
import {
  recordFileName,
  testsOfReport,
  type RecordListProps,
} from '@/features/health-records/by-member/recordTexts'
import { ReportCard } from '@/features/health-records/by-member/ReportCard'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type MonthlyViewProps = RecordListProps & {
  /** Missing if the rows continue the month above. */
  title?: string
  /**
   * At most six records, the size of a row in RecordTab: a month of nine comes as six with the
   * title and three without.
   */
  data: HealthRecord[]
}

export function MonthlyView({ title, data, type, onRecordPress }: MonthlyViewProps) {
  const { userType } = useHomePageConfig()
  return (
    <>
      {title !== undefined && <Heading style={styles.title}>{title.toUpperCase()}</Heading>}
      {data.map(item => {
        const record = { item, filename: recordFileName(item, type), type, onRecordPress }
        // Reports get a card with buttons, and any other type a row that is pressed as a whole.
        return type === 'reports' ? (
          <ReportCard
            key={`record-${item.id}`}
            {...record}
            fileNameForKezReport={testsOfReport(item)}
            userType={userType}
          />
        ) : (
          <RecordItem key={`record-${item.id}`} {...record} />
        )
      })}
    </>
  )
}

const styles = StyleSheet.create({
  title: {
    marginTop: V(20),
    marginHorizontal: H(20),
    marginBottom: V(12),
    color: Colors.slate,
    fontFamily: Fonts.manropeBold,
    fontSize: H(13),
    lineHeight: H(18),
    letterSpacing: 0.6,
  },
})
