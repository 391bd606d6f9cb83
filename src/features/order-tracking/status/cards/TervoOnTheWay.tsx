/*
 * Shows who is coming and when, with one button for a phone call and one for following the way
 * there. Both hand an address to openOutside, which takes the customer out of the app. The time
 * comes from the order's first collection, the name, number and link from its tervoDetails.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/core/api/orderRecords'
import { openOutside } from '@/core/openOutside'
import {
  CardHeading,
  CardText,
  GreenButton,
  StepCard,
  Strong,
} from '@/features/order-tracking/status/cards/StepCard'
import { arrivalTime } from '@/features/order-tracking/status/orderTimes'
import { CallIcon } from '@/features/order-tracking/status/pictures/CallIcon'
import { TervoIcon } from '@/features/order-tracking/status/pictures/TervoIcon'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The person who collects the sample, and the time. */
export function TervoOnTheWay({ order }: { order: OrderRecord }) {
  // The empty object stands in until the order has these details. All three values are then
  // undefined and the card is still drawn, with no name and with "Call Tervo" as the call button's
  // accessibility label.
  const { tervoName, tervoMobileNumber, trackingLink } = order.tervoDetails ?? {}
  // The number is tested before the tel: prefix is added; otherwise a missing one would turn into
  // the address "tel:undefined".
  return (
    <StepCard>
      <CardHeading>Tervo on the way</CardHeading>
      <CardText>
        Reaching your doorstep by{'\u00a0'}
        <Strong>{arrivalTime(order.collection_time?.[0]?.confirmed_collection_time)}</Strong>
      </CardText>
      <View style={styles.tervo}>
        <TervoIcon />
        <Text numberOfLines={1} style={styles.name}>
          {tervoName}
        </Text>
        <BasePressable
          accessibilityLabel={`Call ${tervoName ?? 'Tervo'}`}
          hitSlop={20}
          customStyle={styles.call}
          onPress={() => void openOutside(tervoMobileNumber && `tel:${tervoMobileNumber}`)}
        >
          <CallIcon />
        </BasePressable>
      </View>
      <GreenButton label="Track Tervo" onPress={() => void openOutside(trackingLink)} />
    </StepCard>
  )
}

/**
 * The name keeps to one line of at most 150 and shrinks when space is short, while the automatic
 * margin pushes the call button to the right edge.
 */
const styles = StyleSheet.create({
  tervo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 8,
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 10,
  },
  name: { flexShrink: 1, maxWidth: 150, fontFamily: Fonts.manropeBold, fontSize: H(14) },
  call: { marginLeft: 'auto' },
})
