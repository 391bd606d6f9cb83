/*
 * Lists the sums of an order in a card, from the list total through discounts and charges to the
 * price to pay. It adds nothing up: the sums come in as props and are shown as given, so they
 * agree only if the caller's figures do. Saving and Charge are built on Row, which gives the lines
 * one layout, and Waived goes inside a Row as its amount.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type TextStyle } from 'react-native'
import type { DirectCharge } from '@/core/api/estimationRecords'
import { Card } from '@/features/payment/Card'
import { shimmerStyle } from '@/features/payment/orderSummaryStyles'
import { COLLECTION_CHARGES_CONFIG, isAmount, type Prices } from '@/features/payment/summary/prices'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { TextWithBoldParts } from '@/ui/text/TextWithBoldParts'

type PricingDetailsProps = Prices & { isLoading?: boolean; backgroundColor?: string }

/** The sums from the list prices to the price that the customer pays. */
export function PricingDetails({
  isLoading,
  backgroundColor = Colors.white,
  ...prices
}: PricingDetailsProps) {
  // Only mrpDiscount falls back to 0, because its row needs a value above 0. The coupon discount
  // and toPay stay undefined when missing, so that isAmount can tell "none" from 0: a coupon
  // discount of 0 still gives a row.
  const { subTotal, mrpDiscount = 0, discount, directCharges = [], toPay } = prices
  // Used twice below, above and under the savings. Without a positive discount it is false, which
  // React draws as nothing, so both dividers go together.
  const dashes = (mrpDiscount > 0 || (discount ?? 0) > 0) && (
    <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.grey20} />
  )
  // Whether the fixed collection row shows depends on the first charge alone. No charges count as
  // 0 and show it, and so do amounts of 0 and 50 in that order; a first charge of 100 hides it,
  // even when struck off. The reason is each charge's React key, so two charges of one order must
  // not share it.
  return (
    <Card
      isLoading={isLoading}
      shimmerStyle={shimmerStyle(150)}
      cartStyle={[styles.card, { backgroundColor }]}
    >
      {isAmount(subTotal) && <Row label="Total MRP">₹{subTotal}</Row>}
      {dashes}
      {mrpDiscount > 0 && <Saving label="Discount on MRP" rupees={mrpDiscount} />}
      {isAmount(discount) && <Saving label="Coupon discount " rupees={discount} />}
      {dashes}
      {directCharges.map(charge => (
        <Charge key={charge.reason} {...charge} />
      ))}
      {(directCharges[0]?.amount ?? 0) <= 0 && (
        <Row label="Collection Charges">
          ₹<Waived rupees={COLLECTION_CHARGES_CONFIG.charges} />
        </Row>
      )}
      {isAmount(toPay) && (
        <>
          <View style={styles.line} />
          <Row label="To Pay" look={styles.total}>
            ₹{toPay}
          </Row>
        </>
      )}
    </Card>
  )
}

/**
 * Being accessible as a whole, the row is read out as label and amount together. The look comes
 * last in both style lists, so it overrides the font, size or colour but keeps the rest.
 */
const Row = ({ label, look, children }: { label: string; look?: TextStyle; children: ReactNode }) => (
  <View accessible style={styles.row}>
    <Text style={[styles.label, look]}>{label}</Text>
    <Text style={[styles.amount, look]}>{children}</Text>
  </View>
)

const Saving = ({ label, rupees }: { label: string; rupees: number }) => (
  <Row label={label} look={styles.saving}>
    - ₹{rupees}
  </Row>
)

/**
 * The spaces stand in braces because JSX drops a line break between two elements, and the price
 * would then touch the word.
 */
const Waived = ({ rupees }: { rupees?: number }) => (
  <>
    <Text style={styles.struck}>{rupees}</Text>
    {'  '}
    <Text style={styles.free}>FREE</Text>
  </>
)

/**
 * A charge without an amount reads ₹0 unless it is struck off. The double negation makes a boolean
 * of the text, so an empty one can't end up as a bare string in the View.
 */
const Charge = ({ reason, amount, is_strike_off, description }: DirectCharge) => (
  <View>
    <Row label={reason}>{is_strike_off ? <Waived rupees={amount} /> : `₹${amount ?? 0}`}</Row>
    {!!description?.text && (
      <TextWithBoldParts
        sentence={description.text}
        boldTexts={description.boldTextArray}
        style={styles.description}
        boldStyle={styles.descriptionBold}
      />
    )}
  </View>
)

/**
 * Spread first into the styles that use it, so that what follows there can override it.
 */
const line = { fontFamily: Fonts.manropeMedium, fontSize: H(13), lineHeight: H(20) }

const styles = StyleSheet.create({
  card: { gap: V(10), padding: H(16) },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: H(12) },
  label: { ...line, flex: 1, color: Colors.slate },
  amount: { ...line, textAlign: 'right' },
  saving: { fontFamily: Fonts.manropeSemiBold, color: Colors.green140 },
  struck: { ...line, color: Colors.stone, textDecorationLine: 'line-through' },
  free: { fontFamily: Fonts.manropeBold, color: Colors.green140 },
  description: { fontFamily: Fonts.manropeMedium, fontSize: H(11), lineHeight: H(16), color: Colors.stone },
  descriptionBold: { fontFamily: Fonts.manropeBold, color: Colors.slate },
  line: { height: 1, backgroundColor: Colors.grey10 },
  total: { fontFamily: Fonts.manropeExtraBold, fontSize: H(15), color: Colors.grey100 },
})
