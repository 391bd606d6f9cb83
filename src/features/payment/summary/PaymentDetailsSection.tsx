/*
 * Puts the price rows under a title, or renders nothing while the price to pay is missing.
 */
import { Section, type PricingScreen } from '@/features/payment/Section'
import { isAmount, type Prices } from '@/features/payment/summary/prices'
import { PricingDetails } from '@/features/payment/summary/PricingDetails'
import { Colors } from '@/ui/kit/colors'

type PaymentDetailsSectionProps = Prices & { isLoading?: boolean; screenName: PricingScreen }

export function PaymentDetailsSection({ screenName, ...details }: PaymentDetailsSectionProps) {
  // A price of 0 passes, so a free order still shows its rows. This check comes before isLoading
  // is looked at.
  if (!isAmount(details.toPay)) return null
  return (
    <Section title="Payment Summary" isLoading={details.isLoading} screenName={screenName}>
      <PricingDetails {...details} backgroundColor={Colors.white} />
    </Section>
  )
}
