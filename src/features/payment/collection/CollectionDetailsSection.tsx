import type { NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { AddressChangeBottomSheet } from '@/features/address/saved/AddressChangeBottomSheet'
import { Card } from '@/features/payment/Card'
import {
  addressLine,
  addressTitle,
  slotLine,
  type CollectionAddress,
} from '@/features/payment/collection/collectionTexts'
import { EditLink } from '@/features/payment/EditLink'
import { shimmerStyle } from '@/features/payment/orderSummaryStyles'
import { AddressSign, MoreSign } from '@/features/payment/pictures/summarySigns'
import { Section } from '@/features/payment/Section'
import { collectionName } from '@/features/slots/collections/CollectionHeading'
import { SuperscriptNumber } from '@/features/slots/collections/SuperscriptNumber'
import { CalendarSign } from '@/features/slots/picker/pictures/pickerSigns'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'
import { Text } from '@/ui/text/Text'

type Slots = NonNullable<EstimationResponse['slot_details_list']>

type CollectionDetailsSectionProps = {
  address?: CollectionAddress
  slotDetails?: Slots
  isLoading?: boolean
  navigation: Pick<NavigationProp<RouteParams>, 'navigate'>
  /** Counted from 1. */
  showCollectionDetails: (collectionNumber: number) => void
}

/** Where and when the samples are collected. */
export function CollectionDetailsSection(props: CollectionDetailsSectionProps) {
  const { address, slotDetails = [], isLoading, navigation, showCollectionDetails } = props
  const { addressChangeBottomSheetProps: addressSheet } = useNewOrderFunnelBottomSheets()
  return (
    <Section title="Sample Collection" isLoading={isLoading} screenName={RouteNames.NEW_PAYMENT_SUMMARY}>
      <Card isLoading={isLoading} shimmerStyle={shimmerStyle(130)} cartStyle={styles.card}>
        <View style={styles.row}>
          <View style={styles.sign}>
            <AddressSign size={16} />
          </View>
          <View style={styles.texts}>
            <Text style={styles.title}>From {addressTitle(address)}</Text>
            <Text numberOfLines={1} style={styles.line}>
              {addressLine(address)}
            </Text>
          </View>
          <EditLink
            subject="address"
            event={EventNames.editAddressDetailsClicked}
            onPress={addressSheet.openBottomSheet}
          />
        </View>
        {slotDetails.length > 0 && (
          <>
            <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.grey20} />
            <View style={styles.row}>
              <Collections slotDetails={slotDetails} showCollectionDetails={showCollectionDetails} />
              <EditLink
                subject="slots"
                event={EventNames.editSlotDetailsClicked}
                onPress={() => navigation.navigate(RouteNames.SELECT_SLOTS, undefined, { pop: false })}
              />
            </View>
          </>
        )}
      </Card>
      <AddressChangeBottomSheet {...addressSheet} />
    </Section>
  )
}

type CollectionsProps = { slotDetails: Slots } & Pick<CollectionDetailsSectionProps, 'showCollectionDetails'>

const Collections = ({ slotDetails, showCollectionDetails }: CollectionsProps) => (
  <View style={styles.collections}>
    {slotDetails.map(({ slot_datetime }, index) => (
      <View key={index} style={styles.row}>
        <View style={styles.sign}>{index === 0 && <CalendarSign size={20} />}</View>
        <View style={styles.texts}>
          <BasePressable
            accessibilityLabel={slotDetails.length > 1 ? collectionName(index + 1) : 'Collection'}
            hitSlop={8}
            onPress={() => showCollectionDetails(index + 1)}
            customStyle={styles.collection}
          >
            {slotDetails.length > 1 ? (
              <>
                <SuperscriptNumber number={index + 1} fontSize={H(14)} fontStyle={styles.title} />
                <Text style={styles.title}>Collection</Text>
                <MoreSign size={24} />
              </>
            ) : (
              <Text style={styles.title}>Collection</Text>
            )}
          </BasePressable>
          <Text style={styles.line}>{slotLine(slot_datetime)}</Text>
        </View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: { gap: H(14), padding: H(16) },
  row: { flexDirection: 'row', gap: H(10) },
  // As wide as the larger of the two, so that all texts begin on one line.
  sign: { alignItems: 'center', width: 20, paddingTop: H(2) },
  texts: { flex: 1, gap: H(2) },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  line: { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18), color: Colors.slate },
  collections: { flex: 1, gap: H(14) },
  collection: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: H(4) },
})
