/*
 * Shows the amount due with a pay button, above a strip with a note. A press reports its events
 * and then runs startPayment through useOneAtATime, whose busy flag disables and recolours the
 * button. startPayment first asks the server how the order can be paid, so the card also hands it
 * a way to find out whether the customer is still here.
 */
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { OrderKey } from '@/core/api/orderRecords'
import { startPayment } from '@/features/order-tracking/payment/startPayment'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Notice } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

type PaymentCardProps = OrderKey & {
  /** The amount that is still due, in rupees. */
  amount: number
  /** A sentence whose placeholders take the bold texts. */
  paymentMessage?: { text?: string; bold_text_array?: string[] }
  /**
   * Lets the parent add an event of its own; it runs at each press, after the shared one.
   */
  trackingEvent?: () => void
}

/** Asks the customer to pay the amount that is still due. */
export function PaymentCard({ id, token, amount, paymentMessage, trackingEvent }: PaymentCardProps) {
  const [isBusy, runOnce] = useOneAtATime()
  // Passed on as a function and not read here, because startPayment needs the answer after the
  // server has replied, not at the moment of the press.
  const isStillHere = useIsStillHere()

  // The events go out before the payment starts, so they count presses, not successful starts. The
  // catch keeps a failed request from becoming an unhandled rejection.
  function pay() {
    sendToAllServices(EventNames.queuedPayNowClicked)
    trackingEvent?.()
    // If customers see nothing happen, they press again.
    runOnce(() => startPayment({ id, token }, isStillHere).catch(() => undefined))
  }

  // The object itself is tested, so any paymentMessage, even one without a text, replaces the
  // standard note about cash.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.request}>Please complete your payment.</Text>
        <BasePressable
          disabled={isBusy}
          aria-busy={isBusy}
          onPress={pay}
          customStyle={[styles.button, isBusy && styles.busyButton]}
        >
          <Text style={[styles.buttonText, isBusy && styles.busyText]}>{`Pay ₹${amount} `}</Text>
        </BasePressable>
      </View>
      <View style={styles.strip}>
        <Notice size={18} color={Colors.white} />
        {paymentMessage ? (
          <TextWithBoldParts
            numberOfLines={2}
            sentence={paymentMessage.text}
            boldTexts={paymentMessage.bold_text_array}
            style={styles.message}
            boldStyle={styles.boldMessage}
          />
        ) : (
          <Text style={styles.message}>Note: We do not accept cash payments. </Text>
        )}
      </View>
    </View>
  )
}

/**
 * These values are worked out once, when the module loads: at a font scale of 1.5 the sentence's
 * flexBasis is 195. The card's hidden overflow cuts the strip's square corners to the card's
 * radius.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 12,
    backgroundColor: Colors.orange100,
    boxShadow: `0px 4px 14px ${withOpacity(Colors.orange100, 0.25)}`,
    overflow: 'hidden',
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: H(12),
    padding: H(16),
  },
  request: {
    flexGrow: 1,
    flexShrink: 1,
    // Room for half the sentence; with large text the button then takes a line of its own.
    flexBasis: 130 * system.fontScale,
    color: Colors.grey140,
    fontFamily: Fonts.montserratBold,
    fontSize: H(15),
    lineHeight: H(22),
  },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: H(20),
    borderRadius: 22,
    backgroundColor: Colors.white,
  },
  busyButton: { backgroundColor: Colors.ash },
  buttonText: { color: Colors.grey140, fontFamily: Fonts.montserratBold, fontSize: H(15) },
  busyText: { color: Colors.slate },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    paddingHorizontal: H(16),
    paddingVertical: H(10),
    backgroundColor: Colors.orange140,
  },
  message: {
    flex: 1,
    color: Colors.white,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(18),
  },
  boldMessage: { color: Colors.white, fontFamily: Fonts.manropeBold },
})
