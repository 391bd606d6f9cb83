import { useState } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { resendEmailVerification } from '@/core/api/customerApi'
import { readApiError } from '@/core/http/apiError'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { isRecord } from '@/core/plainObjects'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { stripAndLowerCase } from '@/core/text'
import { updatePatientDetails } from '@/core/user/userOperations'
import type { TrackedOrder } from '@/features/order-tracking/tracker/followOrder'
import { SOMETHING_WENT_WRONG } from '@/features/order-tracking/trackerFailureText'

const ADDRESS_TAKEN = 'This email already exists. Please use other email address'

/** Sends the verification mail. It never rejects. */
async function sendVerification(email: string) {
  const answer = await resendEmailVerification({ email }).catch(() => undefined)
  const isRefused = isRecord(answer) && answer.status === HTTP_STATUS_CODES.UNAUTHORIZED
  if (!answer || isRefused) toastAlertMessage('Unable to send the verification link')
}

/** The service names the field that it refuses. */
function isAddressRefused(failure: unknown) {
  const { message: body } = readApiError(failure)
  return isRecord(body) && Boolean(body.email)
}

/** The address to which an order's reports are sent, and the functions that change it. */
export function useReportEmail(
  { reportEmail, savedEmail }: TrackedOrder,
  reload: (savedEmail: string) => Promise<unknown>,
) {
  const dispatch = useAppDispatch()
  const ownEmail = useAppSelector(state => state.user.email)
  const [isLoading, setIsLoading] = useState(false)
  /** The customer has opened the card. It then stays open, even after a reload. */
  const [isOpened, setOpened] = useState(false)
  const [declined, setDeclined] = useState<typeof reportEmail>()
  const isAsked = !reportEmail.email && !savedEmail && declined !== reportEmail

  async function updateEmail(email: string) {
    MixpanelInstanceEvent('Email Reports - Submit Clicked')
    const isNew = email !== ownEmail
    try {
      await dispatch(updatePatientDetails(isNew ? { email } : {})).unwrap()
    } catch (failure) {
      return isAddressRefused(failure) ? ADDRESS_TAKEN : SOMETHING_WENT_WRONG
    }
    if (isNew) await sendVerification(email)
    return null
  }

  async function verifyEmail(email: string) {
    MixpanelInstanceEvent('Email Reports - Resend Clicked')
    await sendVerification(email)
  }

  function onUpdateEmail() {
    MixpanelInstanceEvent('Email Reports - Update email Clicked')
    setOpened(true)
  }

  async function closeCaptureEmail(newEmail?: string) {
    if (newEmail) await reload(newEmail)
    setOpened(false)
    setDeclined(reportEmail)
    setIsLoading(false)
  }

  return {
    email: savedEmail ?? stripAndLowerCase(ownEmail),
    maskedEmail: reportEmail.email,
    isCaptureOpen: isOpened || isAsked,
    isLoading,
    setIsLoading,
    updateEmail,
    verifyEmail,
    onUpdateEmail,
    closeCaptureEmail,
  }
}
