/*
 * Wires the hooks of the member step to its cards, bars and sheets. One list ref is shared by the
 * scrolling, the validation, the cards and the footer, and one validity check by the way back, the
 * button for another member and the bottom bar. Prices run from the estimation hook to the footer,
 * the bar and the coupon modal. The cards, the bar and the sheet for removals wait until the
 * screen is ready, while the top bar and the sheet for edits are there from the start.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { AddAnotherMember } from '@/features/member-details/AddAnotherMember'
import { MemberDetailsBottomSection } from '@/features/member-details/bar/MemberDetailsBottomSection'
import { useCartEstimation } from '@/features/member-details/estimation/useCartEstimation'
import { MemberCards } from '@/features/member-details/MemberCards'
import { MemberDetailsFooter } from '@/features/member-details/MemberDetailsFooter'
import { MemberDetailsLoading } from '@/features/member-details/MemberDetailsLoading'
import type { MemberListRef } from '@/features/member-details/memberList'
import { EditOrderBottomSheet } from '@/features/member-details/sheets/EditOrderBottomSheet'
import { RemoveMemberBottomSheet } from '@/features/member-details/sheets/RemoveMemberBottomSheet'
import { useIsReady } from '@/features/member-details/useIsReady'
import { useMemberRemoval } from '@/features/member-details/useMemberRemoval'
import { useMemberValidation } from '@/features/member-details/useMemberValidation'
import { useScrollToMember } from '@/features/member-details/useScrollToMember'
import { useVisit } from '@/features/member-details/useVisit'
import { useWayBack } from '@/features/member-details/useWayBack'
import { CouponStateModal } from '@/features/payment/coupons/CouponStateModal'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { Colors } from '@/ui/kit/colors'
import { useBackButton } from '@/ui/useBackButton'

/** The first step of a booking. The customer decides who gets which of the cart's items. */
export function MemberDetailsScreen(screen: ScreenProps<'MemberDetails'>) {
  // Starts as null, and the cards that take it are rendered only once isReady is true, so code
  // that uses the ref has to cope with null until then.
  const listRef: MemberListRef = useRef(null)
  const voucher = useAppSelector(state => state.newCart.voucherCode)
  const { isLocationLoading } = useLocationInfo()
  const isReady = useIsReady()
  const missingFamily = useVisit()
  useScrollToMember(screen, listRef, isReady)
  // The hooks run on each render, ready or not, because React needs them in the same order every
  // time. The choice between cards and loading is therefore made in the JSX and not by an early
  // return.
  const estimation = useCartEstimation(screen)
  const isMemberValid = useMemberValidation(listRef)
  const removal = useMemberRemoval()

  const goBack = useWayBack(screen, isMemberValid)
  // A sheet that is open takes the press first.
  useBackButton(goBack)

  // The details can be absent. The bar then gets undefined for both prices and falls back to the
  // cart's own totals.
  const { orderEstimationDetails: details, couponModal } = estimation
  // Either wait is enough. With the estimate done but the location still loading, false || true
  // keeps the cards and the bar in their loading state.
  const isLoading = estimation.isLoading || isLocationLoading
  return (
    <View style={styles.screen}>
      <TopNavigationBar customHandleBackNavigation={goBack} showProgress={false} showCitySelector />
      <EditOrderBottomSheet />
      {isReady ? (
        <>
          <MemberCards
            listRef={listRef}
            isLoading={isLoading}
            handleRemoveMember={removal.askToRemove}
            missingFamily={missingFamily}
          >
            <AddAnotherMember isMemberValid={isMemberValid} listRef={listRef} />
            <MemberDetailsFooter estimation={estimation} voucher={voucher} listRef={listRef} />
          </MemberCards>
          <MemberDetailsBottomSection
            isMemberValid={isMemberValid}
            estimationMrpPrice={details?.sub_total}
            estimationPrice={details?.total_price}
            isLoading={isLoading}
          />
          <RemoveMemberBottomSheet {...removal.sheetProps} />
          <CouponStateModal
            showCouponStateModal={couponModal.isShown}
            updateShowCouponStateModal={estimation.showCouponModal}
            status={couponModal.status}
            voucher={voucher}
            discount={estimation.discount}
          />
        </>
      ) : (
        <MemberDetailsLoading />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } })
