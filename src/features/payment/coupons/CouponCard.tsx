/*
 * Draws one coupon as a ticket: the code and its action on top, the saving below, then a dashed
 * tear line and the descriptions. The status chooses the action: none gives an APPLY button,
 * 'applied' a tick, and 'disabled' neither, with muted colours. A press sends its event and hands
 * the code to the caller, which reports progress back through isBusy. The long description sits in
 * a part of its own that remembers whether it is open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { Coupon } from '@/core/api/estimationRecords'
import { Card } from '@/features/payment/Card'
import { PAGE_COLOR } from '@/features/payment/orderSummaryStyles'
import { CouponSign } from '@/features/payment/pictures/CouponSign'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronUp, Tick } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * The discountType that makes the discount a percentage. Another value, or none, is shown in
 * rupees: a discount of 15 reads "Save 15% off with CARE15" for type 2 and "Save ₹15 with this
 * coupon" for type 1.
 */
const PERCENTAGE = 2

/**
 * Extends the coupon's own fields, so a caller can spread a coupon into the props and add the
 * state of the card.
 */
type CouponCardProps = Coupon & {
  /** Missing for a coupon that can be applied. */
  status?: 'applied' | 'disabled'
  /** The coupon is being applied. */
  isBusy?: boolean
  /**
   * Can be left out for a card with a status, since such a card has no button to call it.
   */
  onApplyCoupon?: (couponCode: string) => void
  /** The screen that the coupon's event names. */
  screen?: string
}

/** One coupon, shaped like a ticket. */
export function CouponCard(props: CouponCardProps) {
  // The defaults let a sparse coupon render: a missing discount reads as 0, and a missing long
  // description leaves out the details with their toggle.
  const { couponCode, discount = 0, discountType, shortDescription, longDescriptionArray = [] } = props
  const { status, isBusy, onApplyCoupon, screen } = props
  const isDisabled = status === 'disabled'
  const isPercentage = discountType === PERCENTAGE

  // The button stays pressable while it shows the loader, so this check is what stops a second
  // press from sending the event and asking for the same code again.
  function apply() {
    if (isBusy) return
    sendToAllServices(EventNames.applyCouponListingPage, { coupon_code: couponCode, from: screen })
    onApplyCoupon?.(couponCode)
  }

  // The button's label for accessibility includes the code, because several cards in a list all
  // read APPLY. The double negation on the short description turns an empty string into false,
  // which React Native can render where a bare string outside Text would fail.
  return (
    <Card cartStyle={styles.card}>
      <View style={styles.header}>
        <CouponSign size={H(24)} isLocked={isDisabled} />
        <Text style={[styles.code, isDisabled && styles.lockedCode]}>{couponCode}</Text>
        {status === 'applied' && (
          <View style={styles.withSign}>
            <Tick size={H(16)} color={Colors.green140} />
            <Text style={styles.applied}>Applied</Text>
          </View>
        )}
        {!status && (
          <BasePressable
            accessibilityLabel={`Apply ${couponCode}`}
            aria-busy={isBusy}
            hitSlop={8}
            onPress={apply}
            customStyle={styles.apply}
          >
            {isBusy ? (
              <MiniLoader theme="orange" style={styles.loader} />
            ) : (
              <Text style={styles.applyLabel}>APPLY</Text>
            )}
          </BasePressable>
        )}
      </View>
      <Text style={styles.savings}>
        Save{' '}
        <Text style={[styles.amount, isDisabled && styles.lockedAmount]}>
          {isPercentage ? `${discount}%` : `₹${discount}`}
        </Text>{' '}
        {isPercentage ? `off with ${couponCode}` : 'with this coupon'}
      </Text>
      <View style={styles.tear}>
        <DashedDivider dashSize={5} dashGap={4} thickness={1} color={Colors.grey20} />
        <View style={[styles.notch, styles.leftNotch]} />
        <View style={[styles.notch, styles.rightNotch]} />
      </View>
      {!!shortDescription && <Text style={styles.description}>{shortDescription}</Text>}
      {longDescriptionArray.length > 0 && <Details couponCode={couponCode} lines={longDescriptionArray} />}
    </Card>
  )
}

/**
 * Each card has its own instance of this, so opening one coupon's details leaves the others as
 * they are.
 */
function Details({ couponCode, lines }: { couponCode: string; lines: string[] }) {
  const [isExpanded, setIsExpanded] = useState(false)
  // The capital letter matters: JSX treats a lowercase name as a built-in element and not as this
  // variable.
  const Arrow = isExpanded ? ChevronUp : ChevronDown
  const label = isExpanded ? 'Less Details' : 'More Details'

  function toggle() {
    // The event is named after the state before the press.
    sendToAllServices(
      isExpanded ? EventNames.couponMoreDetailsExpanded : EventNames.couponMoreDetailsCollapsed,
      { couponApplied: couponCode },
    )
    easeInEaseOut()
    // Uses the value of the same render that picked the event, so the first press sends
    // couponMoreDetailsCollapsed and then opens the details.
    setIsExpanded(!isExpanded)
  }

  // The lines are passed to Unfolding whether it is open or closed, and isOpen alone changes.
  // Their index serves as the key, so two equal lines don't clash.
  return (
    <>
      <Unfolding isOpen={isExpanded}>
        <View>
          {lines.map((line, index) => (
            <Text key={index} style={[styles.description, styles.detail]}>
              {line}
            </Text>
          ))}
        </View>
      </Unfolding>
      <BasePressable
        accessibilityLabel={label}
        subject={couponCode}
        aria-expanded={isExpanded}
        hitSlop={10}
        onPress={toggle}
        customStyle={[styles.withSign, styles.toggle]}
      >
        <Text style={styles.toggleLabel}>{label}</Text>
        <Arrow size={14} />
      </BasePressable>
    </>
  )
}

/**
 * Shared by the card's padding and the notches' offsets. The two have to change together, or the
 * notches leave the card's edges.
 */
const PADDING = H(16)
/**
 * The diameter of the half circles at the ends of the tear line, and also the height of that
 * line's row.
 */
const NOTCH = 12

/**
 * The tear row starts one PADDING inside the card, so -PADDING reaches the edge and a further 12 /
 * 2 = 6 puts the notch's centre on it. The card hides what overflows, which leaves the inner half
 * of each circle, and the page's colour makes that half look cut out.
 */
const styles = StyleSheet.create({
  card: { padding: PADDING, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: H(8), minHeight: V(32) },
  code: { flex: 1, fontFamily: Fonts.manropeExtraBold, fontSize: H(15), letterSpacing: 0.4 },
  lockedCode: { fontFamily: Fonts.manropeExtraBold, color: Colors.stone },
  withSign: { flexDirection: 'row', alignItems: 'center', gap: H(4) },
  applied: { fontFamily: Fonts.manropeBold, fontSize: H(13), color: Colors.green140 },
  apply: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: H(76),
    minHeight: V(32),
    paddingHorizontal: H(14),
    borderWidth: 1,
    borderColor: Colors.orange100,
    borderRadius: 8,
  },
  loader: { width: 30, height: 30 },
  applyLabel: { fontFamily: Fonts.manropeExtraBold, fontSize: H(12), color: Colors.orange100 },
  savings: { marginTop: V(8), fontFamily: Fonts.manropeMedium, fontSize: H(14), lineHeight: H(20) },
  amount: { fontFamily: Fonts.manropeBold, color: Colors.green140 },
  lockedAmount: { fontFamily: Fonts.manropeBold, color: Colors.stone },
  tear: { justifyContent: 'center', height: NOTCH, marginTop: V(10), marginBottom: V(6) },
  // The notches follow the dashed line, which larger text moves down.
  notch: {
    position: 'absolute',
    width: NOTCH,
    height: NOTCH,
    borderRadius: NOTCH / 2,
    backgroundColor: PAGE_COLOR,
  },
  leftNotch: { left: -PADDING - NOTCH / 2 },
  rightNotch: { right: -PADDING - NOTCH / 2 },
  description: { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18), color: Colors.slate },
  detail: { fontFamily: Fonts.manropeMedium, marginTop: V(4) },
  toggle: { alignSelf: 'flex-start', marginTop: V(8) },
  toggleLabel: { fontFamily: Fonts.manropeBold, fontSize: H(12) },
})
