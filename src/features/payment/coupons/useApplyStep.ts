import { useState } from 'react'
import { Keyboard } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { toastAlertMessage } from '@/core/messages/snackbar'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch } from '@/core/store/state'
import { updateVoucher } from '@/features/cart/newCartSlice'
import { tryCoupon } from '@/features/payment/coupons/tryCoupon'
import type { CouponChoice } from '@/features/payment/paymentRouteParams'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The field for a code. Coupons pressed in the list don't change its state. */
export type CodeBoxState = { text: string; state: 'idle' | 'loading' | 'error' }

/** Tries a code that was typed or chosen from the list. If it is accepted, the screen before opens again. */
export function useApplyStep({ route, navigation }: ScreenProps<'ApplyCouponScreen'>) {
  const { from, payloadFromOrderSummaryPage: order } = route.params
  const dispatch = useAppDispatch()
  const isStillHere = useIsStillHere()
  const [, run] = useOneAtATime()
  const [box, setBox] = useState<CodeBoxState>({ text: '', state: 'idle' })
  const [codeUnderWay, setCodeUnderWay] = useState<string>()

  const showInBox = (state: CodeBoxState['state']) =>
    setBox(({ text }) => ({ text, state: text ? state : 'idle' }))

  const returnToOpener = (choice?: CouponChoice) => navigation.replace(from, choice)

  async function tryCode(code: string) {
    if (!order) return
    Keyboard.dismiss()
    showInBox('loading')
    setCodeUnderWay(code)
    const outcome = await tryCoupon(from, { ...order, validVoucher: code })
    setCodeUnderWay(undefined)
    // The customer may return to this list, whose field must not stay loading.
    if (!isStillHere()) return showInBox('idle')
    switch (outcome) {
      case 'accepted':
        dispatch(updateVoucher(code))
        return returnToOpener({ voucher: code, showCouponModel: true })
      case 'slotsLapsed':
        return returnToOpener()
      case 'failed':
        toastAlertMessage("Couldn't check the coupon, Please try again")
        return showInBox('idle')
      case 'refused':
        sendToAllServices(EventNames.couponInvalid)
    }
    showInBox('error')
  }

  const apply = (code: string) => {
    if (code) run(() => tryCode(code))
  }

  return { box, setBox, codeUnderWay, apply, returnToOpener }
}
