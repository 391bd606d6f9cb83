/*
 * Leads the deletion of an account through its steps: the screen reads, asks for a code, confirms,
 * and ends at "deleted". A failed request for the code leaves the step as it is, while a failed
 * deletion goes back to "reading". Both show the same message.
 */
import { useState } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { AppsFlyerInstanceCUId } from '@/analytics/services/appsFlyer'
import { TrackingServiceInstance } from '@/analytics/services/trackingService'
import { generateOtp } from '@/core/api/authApi'
import { readApiError } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { deleteAccount } from '@/features/profile/personal-details/endAccount'
import { useIsStillHere } from '@/ui/useIsStillHere'

type DeletionStep = 'reading' | 'code' | 'deleted'

const refuse = () => toastAlertMessage('Unable to delete the account at the moment')

/** The customer confirms the deletion with a one-time password. */
export function useAccountDeletion() {
  const dispatch = useAppDispatch()
  const { mobile_number, uuid } = useAppSelector(state => state.user)
  const [step, setStep] = useState<DeletionStep>('reading')
  const isStillHere = useIsStillHere()

  async function requestCode() {
    // A success becomes undefined and a failure the error that was read, so the check below needs
    // no try block.
    const sending = generateOtp({ mobile_number, customer_auto_fetch_message: true })
    // After a logout, the events below would name this customer to the analytics services again.
    const failure = await untilLogout(sending.then(() => undefined, readApiError))
    if (failure) {
      MixpanelInstanceEvent('Wrong Phone No. Entered', {
        phone: mobile_number,
        error: JSON.stringify(failure),
      })
      return refuse()
    }
    AppsFlyerInstanceCUId(uuid)
    TrackingServiceInstance.identify(mobile_number)
    MixpanelInstanceEvent('Mobile No. Entered', { phone: mobile_number })
    GlobalScreenTrackingServiceInstance('OTP')
    // The step may have changed while the request ran. Only "reading" moves on, so a late answer
    // can't undo "deleted".
    if (isStillHere()) setStep(before => (before === 'reading' ? 'code' : before))
  }

  async function confirm() {
    const isDeleted = await untilLogout(dispatch(deleteAccount()))
    // After a failure the customer has to request a code again.
    setStep(isDeleted ? 'deleted' : 'reading')
    if (!isDeleted) refuse()
  }

  // Does nothing after "deleted", so closing the code step late can't bring the page back.
  const cancel = () => setStep(before => (before === 'code' ? 'reading' : before))

  return { step, mobileNumber: mobile_number, requestCode, confirm, cancel }
}
