import { FlashList } from '@shopify/flash-list'
import { StyleSheet } from 'react-native'
import type { InvestigationDataPoint } from '@/core/api/health/healthProfileRecords'
import { HistoryCard, type HistorySetting } from '@/features/health-profile/parameter-details/HistoryCard'
import { listScroller } from '@/platform/views/lists/listScroller'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

type YourHistoryTabProps = HistorySetting & { investigation_data_points?: InvestigationDataPoint[] }

/** All measured values of a parameter, the newest first. */
export function YourHistoryTab({ investigation_data_points: points = [], ...setting }: YourHistoryTabProps) {
  const paddingBottom = useEdgeInset('bottom') + 20
  return (
    <FlashList
      data={points}
      extraData={setting}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => <HistoryCard item={item} {...setting} />}
      ListEmptyComponent={<Text style={styles.nothing}>There are no values any more.</Text>}
      {...listScroller}
      contentContainerStyle={[styles.list, { paddingBottom }]}
    />
  )
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20 },
  nothing: { marginTop: 40, color: Colors.grey80, textAlign: 'center' },
})
