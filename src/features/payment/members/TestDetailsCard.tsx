/*
 * Shows one row of the item sheet: the name, the price and, if allowed, the time of the report.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderItem } from '@/core/api/estimationRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { AccentBar, Price, ReportTime } from '@/features/payment/members/memberParts'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type TestDetailsCardProps = { item: OrderItem; isRequestCanBeScheduled?: boolean }

/** One test or checkup with its price. */
export function TestDetailsCard({ item, isRequestCanBeScheduled }: TestDetailsCardProps) {
  // A missing price counts as ₹0, while a missing list price is passed on as undefined.
  const { name, tat, mrp_price, test_price = 0 } = item
  const { remoteConfig } = useRemoteConfig()
  // This flag is separate from the one for the member's card, so the remote config can show report
  // times in one place and not in the other. An item without a `tat` shows none in either case.
  const showsReportTime =
    remoteConfig.ORDER_SUMMARY_PAGE_CONFIG?.individualReportTat && isRequestCanBeScheduled
  return (
    <View style={styles.row}>
      <AccentBar />
      <View style={styles.item}>
        <Text style={styles.name}>{name}</Text>
        {showsReportTime && tat && <ReportTime label="Report by" tat={tat} />}
      </View>
      <Price listRupees={mrp_price} rupees={test_price} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: H(8), paddingHorizontal: H(16), paddingVertical: H(12) },
  item: { width: '70%', gap: H(2) },
  name: { fontFamily: Fonts.manropeSemiBold, fontSize: H(13), lineHeight: H(20) },
})
