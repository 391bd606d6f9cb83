import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLocationInfo } from '@/core/location/LocationContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch, useAppSelector, type AppThunk } from '@/core/store/state'
import { getAdditionalNotes } from '@/features/cart/cartSelectors'
import { getMembersTotalPrice } from '@/features/cart/cartTotals'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { removeAllPatients } from '@/features/cart/patients/patientsSlice'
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
import { CouponStateModal } from '@/features/payment/coupons/CouponStateModal'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { Colors } from '@/ui/kit/colors'
import { useBackButton } from '@/ui/useBackButton'

type MemberDetailsScreenProps = ScreenProps<'MemberDetails'>

/** The first step of a booking. The customer decides who gets which of the cart's items. */
export function MemberDetailsScreen(screen: MemberDetailsScreenProps) {
  const dispatch = useAppDispatch()
  const listRef: MemberListRef = useRef(null)
  const voucher = useAppSelector(state => state.newCart.voucherCode)
  const { isLocationLoading } = useLocationInfo()
  const isReady = useIsReady()
  const missingFamily = useVisit()
  useScrollToMember(screen, listRef, isReady)
  const estimation = useCartEstimation(screen)
  const isMemberValid = useMemberValidation(listRef)
  const removal = useMemberRemoval()

  const goBack = () => dispatch(leave(screen.navigation))
  // A sheet that is open takes the press first.
  useBackButton(goBack)

  const { orderEstimationDetails: details, couponModal } = estimation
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

/** Goes back. If nothing is left in the booking, it ends, and the screens that led to it close, too. */
const leave =
  (navigation: MemberDetailsScreenProps['navigation']): AppThunk =>
  (dispatch, getState) => {
    const state = getState()
    const isEmptied =
      getMembersTotalPrice(state) === 0 &&
      !getAdditionalNotes(state).trim() &&
      selectPatientsAddedToCart(state).length > 0
    if (isEmptied) dispatch(removeAllPatients())
    if (!isEmptied && navigation.canGoBack()) return navigation.goBack()
    navigation.reset({ routes: [{ name: RouteNames.HOME_CONTAINER, params: { screen: RouteNames.HOME } }] })
  }

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } })
