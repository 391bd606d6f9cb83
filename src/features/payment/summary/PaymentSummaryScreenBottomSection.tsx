/*
 * Draws the bar under the order summary: the hold timer, if the order can be scheduled, and the
 * confirm button. Remote configuration supplies the sentences of both, from one of two flows that
 * canBeScheduled picks. The button's text is worked out in buttonText.
 */
import { StyleSheet } from 'react-native'
import type { SummaryFlow } from '@/core/config/documents/orderSummaryPageConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import type { Countdown } from '@/core/dates/countdown'
import { CustomBottomSection } from '@/features/cart/bar/CustomBottomSection'
import { TimerLine } from '@/features/payment/summary/hold-countdown/TimerLine'
import { AppButton } from '@/ui/buttons/AppButton'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { BottomBarGroup } from '@/ui/messages/BottomBarGroup'
import { H } from '@/ui/scale'
import { withBoldTexts } from '@/ui/text/withBoldTexts'

type PaymentSummaryScreenBottomSectionProps = {
  /** The order can be paid now, while its slots are held. */
  canBeScheduled: boolean
  totalPrice?: number
  hold: Countdown
  isLoading: boolean
  /** Called at every press. */
  onConfirm: () => void
}

export function PaymentSummaryScreenBottomSection(props: PaymentSummaryScreenBottomSectionProps) {
  const { canBeScheduled, totalPrice, hold, isLoading, onConfirm } = props
  // The fallbacks cover a missing document as well as a document without one of the flows;
  // buttonText then uses its own defaults.
  const { newFlow = {}, oldFlow = {} } = useRemoteConfig().remoteConfig.ORDER_SUMMARY_PAGE_CONFIG ?? {}
  const flow = canBeScheduled ? newFlow : oldFlow
  return (
    <BottomBarGroup>
      {canBeScheduled && <TimerLine hold={hold} sentence={flow.description} />}
      <CustomBottomSection
        paddingHorizontal={16}
        leftSection={
          <AppButton
            type="primary"
            size="large"
            label={buttonText(flow, totalPrice, canBeScheduled)}
            rightIcon={<ForwardArrow size={H(22)} />}
            isLoading={isLoading}
            onPress={onConfirm}
            buttonStyle={styles.button}
          />
        }
      />
    </BottomBarGroup>
  )
}

/** A sentence without a place for the price stays as it is. */
export function buttonText(flow: SummaryFlow, totalPrice = 0, canBePaid = true) {
  // The default sentence with a price of 849.5 gives "Pay ₹849.5".
  const { payNowCTA = 'Pay ₹{0}', confirmOrderCTA = '' } = flow
  // A price of 0, or none yet, takes the confirming sentence even when the order can be paid, so a
  // free order doesn't ask for payment.
  const sentence = canBePaid && totalPrice > 0 ? payNowCTA : confirmOrderCTA
  if (!/\{\d+\}/.test(sentence)) return sentence
  // The label is a plain string, so only the texts of the parts are kept and their bold marks are
  // dropped.
  return withBoldTexts(sentence, [String(totalPrice)])
    .map(({ text }) => text)
    .join('')
}

const styles = StyleSheet.create({ button: { minHeight: 52 } })
