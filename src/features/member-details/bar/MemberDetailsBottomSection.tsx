/*
 * Shows the order's price beside a button that names the next missing step and leads to it. Label
 * and destination both come from selectNextStep, the label from the rendered state, the
 * destination from the store as it is once the typed details are saved. A press saves, validates,
 * reports, dispatches the update of the members and only then moves on. The price is either the
 * estimate handed in or the cart's total, and the chosen figures are written back to the cart.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { useStore } from 'react-redux'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase, sendToAllServices } from '@/analytics/sendEvent'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector, type RootState } from '@/core/store/state'
import { pluralize } from '@/core/text'
import { openSlots } from '@/features/address/openSlots'
import { AddressChangeBottomSheet } from '@/features/address/saved/AddressChangeBottomSheet'
import { SelectAddressStrip } from '@/features/address/saved/SelectAddressStrip'
import { CustomBottomSection } from '@/features/cart/bar/CustomBottomSection'
import { DiscountView } from '@/features/cart/bar/DiscountView'
import { getCartCount } from '@/features/cart/cartSelectors'
import { getMembersTotalPrice, getMembersTotalStrikeOffPrice } from '@/features/cart/cartTotals'
import { updateCartEstimationDetails } from '@/features/cart/newCartSlice'
import { createUpdateMembersToBackend } from '@/features/cart/patients/createUpdateMembersToBackend'
import { selectNextStep } from '@/features/member-details/bar/nextStep'
import { storeTypedDetails } from '@/features/member-details/patient-card/typedDetails'
import { useMemberDetailsConfig } from '@/features/member-details/useMemberDetailsConfig'
import { AppButton } from '@/ui/buttons/AppButton'
import { ForwardArrow } from '@/ui/buttons/ForwardArrow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { BottomBarGroup } from '@/ui/messages/BottomBarGroup'
import { H } from '@/ui/scale'
import { useSheetHandle } from '@/ui/sheets/useSheetHandle'
import { Text } from '@/ui/text/Text'

/**
 * Either can be missing. OrderPrice turns a missing one into 0, which counts as no estimate.
 */
type Estimated = { estimationMrpPrice?: number; estimationPrice?: number }

type MemberDetailsBottomSectionProps = Estimated & {
  /**
   * A false answer ends the press before an event is sent or the members are updated.
   */
  isMemberValid: (fullCheck: boolean) => boolean
  /** The cart is being priced, or its city is being found. */
  isLoading: boolean
}

/** The order's price, and a button for the next thing that the order still lacks. */
export function MemberDetailsBottomSection(props: MemberDetailsBottomSectionProps) {
  const { isMemberValid, isLoading, ...estimated } = props
  const dispatch = useAppDispatch()
  // The store itself is needed because goOn reads the state after an await, when the values
  // captured by the render may be out of date.
  const store = useStore<RootState>()
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const addressChangeBottomSheetProps = useSheetHandle()
  const { label } = useAppSelector(selectNextStep)

  async function goOn() {
    // A new age releases the held slots. Then the next step is another one.
    await storeTypedDetails()
    // The customer can leave while the details are being saved. Focus is tested first, so a late
    // press neither runs the full check nor navigates from a screen that she has left. The check
    // comes after the save so that it can see what was typed.
    if (!navigation.isFocused() || !isMemberValid(true)) return
    Keyboard.dismiss()
    // Read afresh, not taken from the label. If the save has released the slots, the button may
    // still say Review Order while the step is now Select Slot, and the event, its cta and the
    // screen follow the new step.
    const state = store.getState()
    const step = selectNextStep(state)
    const eventParameters = { memberCount: getCartCount(state).noOfPatients, cta: step.label }
    // This event has the same name for every step and tells them apart by cta, while the next one
    // has a name of its own for each step.
    sendToAllButFirebase(EventNames.memberDetailsCtaClick, eventParameters)
    sendToAllServices(step.event, eventParameters)
    // Not awaited, so moving on doesn't depend on the backend's answer.
    dispatch(createUpdateMembersToBackend({ onlyUpdate: true }))
    // The slots have a screen too, so they must be tested before the general branch, which would
    // otherwise navigate there without openSlots.
    if (step.screen === RouteNames.SELECT_SLOTS) openSlots()
    else if (step.screen) navigation.navigate(step.screen)
    else addressChangeBottomSheetProps.openBottomSheet()
  }

  return (
    <BottomBarGroup>
      <SelectAddressStrip />
      <CustomBottomSection
        paddingHorizontal={16}
        leftSection={<OrderPrice {...estimated} />}
        rightSection={
          <AppButton
            type="primary"
            size="medium"
            stretch
            label={label}
            rightIcon={<ForwardArrow size={H(22)} />}
            isLoading={isLoading}
            buttonContentWrapperStyle={styles.buttonContent}
            onPress={() => void goOn()}
          />
        }
      />
      <AddressChangeBottomSheet {...addressChangeBottomSheetProps} />
    </BottomBarGroup>
  )
}

const membersText = (count: number) =>
  count === 0 ? 'No member added' : `${count} ${pluralize('member', count)} added`

/** Also puts the prices into the cart, so that the bar of the slots shows the same. */
function OrderPrice({ estimationMrpPrice = 0, estimationPrice = 0 }: Estimated) {
  const dispatch = useAppDispatch()
  const { hasPriceSummary } = useMemberDetailsConfig()
  const cartPrice = useAppSelector(getMembersTotalPrice)
  const cartListPrice = useAppSelector(getMembersTotalStrikeOffPrice)
  const noOfMembersText = useAppSelector(state => membersText(getCartCount(state).noOfPatients))
  // The estimate is used only if it lowers the price. A list price of 1000 with an estimate of 800
  // counts, while 1000 with 1000, or a missing estimate that became 0, leaves the cart's totals.
  // Both figures switch together, so a price is not set against a list price from the other
  // source.
  const isEstimated = hasPriceSummary && estimationPrice > 0 && estimationPrice < estimationMrpPrice
  const price = isEstimated ? estimationPrice : cartPrice
  const listPrice = isEstimated ? estimationMrpPrice : cartListPrice

  useEffect(() => {
    // Built inside the effect, since an object made during render would be a new dependency each
    // time and would dispatch after every render. The cart's own price goes along even when the
    // estimate is shown, so the two can differ, such as 800 and 1000.
    const figures = { totalMembersStrikeOffPrice: listPrice, totalMembersPrice: price, noOfMembersText }
    dispatch(updateCartEstimationDetails({ ...figures, cartPrice }))
  }, [dispatch, listPrice, price, noOfMembersText, cartPrice])

  // The number of members appears only while there is no price above 0, as with an empty cart.
  return (
    <>
      {price <= 0 && <Text style={styles.members}>{noOfMembersText}</Text>}
      <DiscountView strikeOffPrice={listPrice} price={price} />
    </>
  )
}

const styles = StyleSheet.create({
  buttonContent: { marginRight: H(12) },
  members: { fontFamily: Fonts.manropeSemiBold, fontSize: H(12), color: Colors.grey80 },
})
