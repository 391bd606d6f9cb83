/*
 * Puts the box for typed codes above the list of coupons and joins them to one apply step. A code
 * from either place goes through the same apply function, whose state tells the box what to show
 * and the list which card is busy. The list is loaded separately, so its failure leaves the box
 * usable. Leaving goes through returnToOpener, which hands the opener its params.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { usePageVisit } from '@/analytics/usePageVisit'
import type { VoucherListResponse } from '@/core/api/estimationApi'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { CodeBox } from '@/features/payment/coupons/CodeBox'
import { CouponList, CouponListLoading } from '@/features/payment/coupons/CouponList'
import { useApplyStep } from '@/features/payment/coupons/useApplyStep'
import { getVoucherDetails } from '@/features/payment/coupons/voucherList'
import { PAGE_COLOR } from '@/features/payment/orderSummaryStyles'
import { BackBar } from '@/ui/bars/BackBar'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { SafeArea } from '@/ui/SafeArea'
import { V } from '@/ui/scale'
import { useBackButton } from '@/ui/useBackButton'

/** The coupons for the cart, and a field for any other code. It stands in the place of the screen that opened it. */
export function ApplyCouponScreen(screen: ScreenProps<'ApplyCouponScreen'>) {
  // The code that the opener passed along. It marks the applied card and is handed back unchanged
  // on the way out.
  const { voucher } = screen.route.params
  const { box, setBox, codeUnderWay, apply, returnToOpener } = useApplyStep(screen)
  const list = useVoucherList(screen.route.params)
  usePageVisit('Coupon Screen')

  // The bar's button and the device's back button share this function, so the opener gets the same
  // params from both.
  const goBack = () => returnToOpener({ voucher, fromBackButton: true })
  useBackButton(goBack)

  // With 'handled', a tap on a coupon's button works while the keyboard is open, instead of just
  // closing it. A failed list renders nothing under the box.
  return (
    <SafeArea edges={['bottom']} style={styles.screen}>
      <BackBar onPress={goBack} />
      <CodeBox box={box} onChange={setBox} onApply={() => apply(box.text)} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.lists}>
        {list === 'loading' && <CouponListLoading />}
        {typeof list === 'object' && (
          <CouponList
            eligible={list.eligibleCoupons ?? []}
            locked={list.NonEligibleCoupons ?? []}
            voucher={voucher}
            codeUnderWay={codeUnderWay}
            onApply={apply}
          />
        )}
      </ScrollView>
    </SafeArea>
  )
}

function useVoucherList({
  orderEstimationDetails: estimation,
}: ScreenProps<'ApplyCouponScreen'>['route']['params']) {
  const user = useAppSelector(state => state.user)
  const cityCode = useLocationInfo().currentLocation?.city_code
  const [list, setList] = useState<VoucherListResponse | 'loading' | 'failed'>('loading')
  // The second function of then turns a rejected request into the 'failed' state.
  function load() {
    getVoucherDetails({ user, cityCode, estimation }).then(setList, () => setList('failed'))
  }
  // The effect event sees the current user, city and estimation without making them dependencies,
  // so the first load runs on mount and a later change of city doesn't repeat it.
  const loadFirst = useEffectEvent(load)
  useEffect(() => loadFirst(), [])
  // The hook gets a retry function while the load has failed, and false otherwise. Retrying sets
  // 'loading' first, which brings the placeholder cards back and ends the failed state.
  useFailedLoad(
    list === 'failed' &&
      (() => {
        setList('loading')
        load()
      }),
  )
  return list
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PAGE_COLOR },
  lists: { flexGrow: 1, paddingBottom: V(24) },
})
