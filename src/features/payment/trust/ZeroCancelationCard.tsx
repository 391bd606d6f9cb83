import { StyleSheet, View } from 'react-native'
import type { TrustMarker } from '@/core/config/documents/orderSummaryPageConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { Card } from '@/features/payment/Card'
import { orderSummaryStyles, shimmerStyle } from '@/features/payment/orderSummaryStyles'
import { PromiseDivider } from '@/features/payment/pictures/PromiseDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

/** Two promises, side by side. */
export function ZeroCancelationCard({ isLoading }: { isLoading?: boolean }) {
  const { enable, left, right } = useRemoteConfig().remoteConfig.ORDER_SUMMARY_PAGE_CONFIG?.trustMarkers ?? {}
  if (!enable) return null
  return (
    <View style={orderSummaryStyles.sectionMargins}>
      <Card isLoading={isLoading} shimmerStyle={shimmerStyle(90)} cartStyle={styles.card}>
        <Half {...left} />
        <PromiseDivider width={50} />
        <Half {...right} />
      </Card>
    </View>
  )
}

const Half = ({ description, variables }: TrustMarker) => (
  <TextWithBoldParts
    sentence={description}
    boldTexts={variables}
    style={styles.promise}
    boldStyle={styles.bold}
  />
)

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: H(12), paddingVertical: H(16) },
  promise: {
    flex: 1,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    lineHeight: H(19),
    color: Colors.slate,
    textAlign: 'center',
  },
  bold: { fontFamily: Fonts.manropeExtraBold, color: Colors.deepGreen100 },
})
