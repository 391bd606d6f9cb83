/*
 * Draws the cart bar and starts the booking from it. The items come from the store, while the
 * label, the loader and the action of the toggle come from the owner, so the same bar can stand on
 * a browsing screen or at the foot of the open sheet. `BarPanel` gives it its frame and grows when
 * there is a coupon row.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { BarPanel } from '@/features/cart/bar/BarPanel'
import { NewHopeComponent } from '@/features/cart/bar/CouponStrip'
import { useCoupon } from '@/features/cart/bar/useCoupon'
import { getCartCount } from '@/features/cart/cartSelectors'
import { countTexts } from '@/features/cart/itemCounts'
import { addMembersToCart } from '@/features/cart/patients/patientOperations'
import { CartSign } from '@/features/cart/pictures/cartSigns'
import { BasePressable } from '@/ui/basics/BasePressable'
import { AppButton } from '@/ui/buttons/AppButton'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronUp } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type CartBottomSectionProps = {
  /** The bar is the footer of the open cart sheet. */
  open: boolean
  toggleAction: () => void
  /**
   * Left out where there is no sheet to close.
   */
  closeBottomSheet?: () => void
  /**
   * Undefined as long as the next step isn't known; the button then takes `UNKNOWN_STEP` as its
   * name.
   */
  currentCTA?: string
  isNewOrderFunnel?: boolean
  isLoading: boolean
  /**
   * Passed on to `BarPanel`, which adds it to its height and its lower padding.
   */
  floor?: number
}

/** Shows how many items the cart has, opens or closes the details, and starts the booking. */
export function CartBottomSection(props: CartBottomSectionProps) {
  const { open, toggleAction, closeBottomSheet, currentCTA, isNewOrderFunnel, isLoading } = props
  const dispatch = useAppDispatch()
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const cart = useAppSelector(getCartCount)
  // The coupon is looked up here, although `NewHopeComponent` does so itself. `BarPanel` takes any
  // element for a second row, even one that draws nothing, and would grow from 85 to 135 units.
  // `false` keeps it low.
  const hasCoupon = useCoupon() !== undefined
  // Two tests and a checkup give "2 Tests" and "1 Checkup", joined by " & ". With only one kind in
  // the cart `second` is empty, and the joining sign goes with it.
  const [first, second] = countTexts(cart)
  // Points the way that the details will move: up to open, down to close.
  const Arrow = open ? ChevronDown : ChevronUp

  // The sheet closes first, so that it doesn't lie over the next screen. The event takes `cart`
  // from the render that was pressed, so it reports what the customer saw, whatever
  // `addMembersToCart` changes afterwards.
  function startBooking() {
    closeBottomSheet?.()
    sendToAllServices(EventNames.cartBookNow, {
      testsAdded: cart.testsArray,
      checkupsAdded: cart.checkupsArray,
      isPrescriptionAdded: false,
      isNewOrderFunnel,
    })
    // Nothing waits for the result, so the members' screen must be ready to open before this has
    // finished.
    dispatch(addMembersToCart())
    navigation.navigate(RouteNames.MEMBER_DETAILS)
  }

  return (
    <BarPanel
      floor={props.floor}
      icon={<CartSign size={H(22)} />}
      summary={
        <>
          <Text numberOfLines={2} style={styles.counts}>
            {first}
            {second && <Text style={styles.and}> & </Text>}
            {second}
          </Text>
          <BasePressable
            onPress={toggleAction}
            aria-expanded={open}
            hitSlop={DETAILS_REACH}
            customStyle={styles.details}
          >
            <Text style={styles.detailsText}>{open ? 'Hide details' : 'View details'}</Text>
            <Arrow size={H(16)} color={Colors.green140} />
          </BasePressable>
        </>
      }
      button={
        <AppButton
          type="primary"
          size="small"
          label={currentCTA ?? UNKNOWN_STEP}
          isLoading={isLoading}
          rightIcon={<ForwardArrow size={H(20)} />}
          onPress={startBooking}
          shadowStyle={styles.buttonPlace}
          buttonStyle={styles.button}
          buttonContentWrapperStyle={styles.buttonContent}
        />
      }
      secondRow={hasCoupon && <NewHopeComponent />}
    />
  )
}

/** Names the button for screen readers while a loader stands in it, until the city is known. */
const UNKNOWN_STEP = 'Proceed'
/** Pressing the counts opens the details, too. */
const DETAILS_REACH = { top: 24, bottom: 12, left: 12, right: 12 }

/**
 * The button may take up to half of the row, and the counts wrap to a second line in what is left.
 */
const styles = StyleSheet.create({
  // As narrow as possible, to leave room for the counts.
  buttonPlace: { width: 'auto', minWidth: H(116), maxWidth: '50%' },
  button: { width: 'auto' },
  buttonContent: { marginHorizontal: H(12) },
  counts: { maxWidth: '100%', fontFamily: Fonts.manropeSemiBold, fontSize: H(13), lineHeight: H(20) },
  and: { fontFamily: Fonts.manropeExtraBold },
  details: { flexDirection: 'row', alignItems: 'center', gap: H(2) },
  detailsText: { fontFamily: Fonts.manropeBold, fontSize: H(12), lineHeight: H(20), color: Colors.green140 },
})
