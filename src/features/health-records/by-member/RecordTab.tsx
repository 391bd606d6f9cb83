import type { ReactNode } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import type { RecordsByMonth } from '@/core/api/healthRecords'
import { MonthlyView } from '@/features/health-records/by-member/MonthlyView'
import type { RecordListProps } from '@/features/health-records/by-member/recordTexts'
import { listScroller } from '@/platform/views/lists/listScroller'
import { Loader } from '@/ui/basics/Loader'

/** "report" for the list "reports". */
export type RecordKind = string

export type RecordTabProps = RecordListProps & {
  data: RecordsByMonth
  isLoading: boolean
  renderEmptyComponent: (kind: RecordKind) => ReactNode
  renderAddRecordFab: (kind: RecordKind) => ReactNode
}

/** The records of one kind, month by month, as the server orders them. */
export function RecordTab(props: RecordTabProps) {
  const { data, type, isLoading, onRecordPress, renderEmptyComponent, renderAddRecordFab } = props
  if (isLoading) return <Loader />

  const kind = type.slice(0, -1)
  const months = Object.entries(data).filter(([, records]) => records.length > 0)
  if (months.length === 0) return renderEmptyComponent(kind)
  return (
    <View style={styles.tab}>
      <FlatList
        data={months}
        keyExtractor={([title]) => `month-${title}`}
        renderItem={({ item: [title, records] }) => (
          <MonthlyView title={title} data={records} type={type} onRecordPress={onRecordPress} />
        )}
        initialNumToRender={2}
        {...listScroller}
        contentContainerStyle={styles.months}
      />
      {renderAddRecordFab(kind)}
    </View>
  )
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  // The last card can be scrolled clear of the button.
  months: { paddingTop: 11, paddingBottom: 150 },
})
