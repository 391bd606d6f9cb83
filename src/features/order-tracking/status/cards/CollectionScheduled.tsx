/*
 * Shows the agreed collection time and, while the order may still be changed, the two buttons for
 * cancelling and moving it. The caller decides whether changes are allowed and supplies the
 * handlers; this card only picks what the second button does. A tip follows below the card in
 * either case.
 */
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import { redirectToWhatsapp } from '@/core/supportChat'
import { CardDetails } from '@/features/order-tracking/status/cards/CardDetails'
import { InfoCard } from '@/features/order-tracking/status/cards/InfoCard'
import { StepCard } from '@/features/order-tracking/status/cards/StepCard'
import { didYouKnowCollectionScheduled } from '@/features/order-tracking/status/pictures/tips'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type CollectionScheduledProps = {
  /** In the form that the customer reads. */
  time: string
  /**
   * When false, the whole row of buttons is left out, including the way to support.
   */
  shouldAllowEditing: boolean
  /** The support team moves such an order. */
  hasMultipleCollections?: boolean
  /**
   * Used only in the message to support, so that the team can find the request.
   */
  id: RecordId
  /**
   * Handed straight to the button, which is drawn even if no handler is given.
   */
  onCancel?: () => void
  /**
   * Not called for an order with multiple collections, where the same button opens the chat with
   * support.
   */
  onReschedule?: () => void
}

export function CollectionScheduled(props: CollectionScheduledProps) {
  const { time, shouldAllowEditing, hasMultipleCollections, id, onCancel, onReschedule } = props
  // The chat starts with a text that already names the request, so the customer needn't look up
  // the ID.
  const askSupport = () => redirectToWhatsapp(`Hi, I want to reschedule my collection with ID: ${id}`)
  return (
    <>
      <StepCard>
        <CardDetails heading="Collection Scheduled" subText="We will reach your doorstep by" timing={time} />
        {shouldAllowEditing && (
          <View style={styles.actions}>
            <BasePressable hitSlop={10} onPress={onCancel}>
              <Text style={styles.cancel}>Cancel order</Text>
            </BasePressable>
            <BasePressable
              onPress={hasMultipleCollections ? askSupport : onReschedule}
              customStyle={styles.reschedule}
            >
              <Text style={styles.rescheduleText}>
                {hasMultipleCollections ? 'Contact Support' : 'Reschedule'}
              </Text>
            </BasePressable>
          </View>
        )}
      </StepCard>
      <InfoCard infoImage={didYouKnowCollectionScheduled} />
    </>
  )
}

/**
 * Spread into both button texts, so a change of font or size here reaches the two alike; each adds
 * its own colour.
 */
const label = { fontFamily: Fonts.manropeBold, fontSize: H(13), lineHeight: H(18) } as const

const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  cancel: { ...label, color: Colors.slate, textDecorationLine: 'underline' },
  reschedule: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.orange100,
    borderRadius: 8,
  },
  rescheduleText: { ...label, color: Colors.orange100 },
})
