import { FlashList } from '@shopify/flash-list'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecordsByMonth } from '@/core/api/health/healthRecords'
import { MonthlyView } from '@/features/health-records/by-member/MonthlyView'
import type { RecordListProps } from '@/features/health-records/by-member/recordTexts'
import { listScroller } from '@/platform/views/lists/listScroller'
import { Loader } from '@/ui/basics/Loader'

export type RecordTabProps = RecordListProps & {
  data: RecordsByMonth
  isLoading: boolean
  /** `kind` is the list's name in the singular: "report" for "reports". */
  renderEmptyComponent: (kind: string) => ReactNode
  renderAddRecordFab: (kind: string) => ReactNode
}

/** The records of one kind, month by month, as the server orders them. */
export function RecordTab(props: RecordTabProps) {
  const { data, type, isLoading, onRecordPress, renderEmptyComponent, renderAddRecordFab } = props
  if (isLoading) return <Loader />

  const kind = type.slice(0, -1)
  const rows = rowsOf(data)
  if (rows.length === 0) return renderEmptyComponent(kind)
  return (
    <View style={styles.tab}>
      <FlashList
        data={rows}
        keyExtractor={({ key }) => key}
        renderItem={({ item: { title, records } }) => (
          <MonthlyView title={title} data={records} type={type} onRecordPress={onRecordPress} />
        )}
        maintainVisibleContentPosition={STAYS_PUT}
        {...listScroller}
        contentContainerStyle={styles.months}
      />
      {renderAddRecordFab(kind)}
    </View>
  )
}

const STAYS_PUT = { disabled: true }
const MOST_IN_A_ROW = 6

/** A month is one row of the list. A long one is split into several rows, since the list draws each row as a whole. */
function rowsOf(data: RecordsByMonth) {
  return Object.entries(data).flatMap(([month, records]) =>
    Array.from({ length: Math.ceil(records.length / MOST_IN_A_ROW) }, (_, row) => {
      const start = row * MOST_IN_A_ROW
      return {
        key: `month-${month}-${row}`,
        title: row === 0 ? month : undefined,
        records: records.slice(start, start + MOST_IN_A_ROW),
      }
    }),
  )
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  // The room below lets the customer scroll the last card away from the button.
  months: { paddingTop: 11, paddingBottom: 150 },
})
