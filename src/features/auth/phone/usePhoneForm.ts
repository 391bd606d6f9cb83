/*
 * Holds the state of the number form and asks the server for a one-time password. Each change of
 * the text goes through usePhoneNumber, which either updates the number or reports a refusal. A
 * submit checks the number, requests the code and hands the number to onCodeSent, or turns the
 * failure into a message under the field.
 */
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { TrackingServiceInstance } from '@/analytics/services/trackingService'
import { generateOtp } from '@/core/api/authApi'
import { readApiError, type ApiError } from '@/core/http/apiError'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { isRecord } from '@/core/plainObjects'
import { pluralize } from '@/core/text'
import { usePhoneNumber } from '@/features/auth/phone/usePhoneNumber'
import { smsCode } from '@/platform/device/input/smsCode'
import { useIsStillHere } from '@/ui/useIsStillHere'

const NUMBER_LENGTH = 10
/**
 * Serves a number that is too short, and also a failed request that brings no explanation of its
 * own.
 */
const NO_VALID_NUMBER = 'Please enter a valid Mobile Number'

export type PhoneFormOptions = {
  /** Names this app in the message, so that the phone can read the code out of it. */
  sendsAppHash?: boolean
  /**
   * Called only after the request has succeeded, and not if the customer has left the form
   * meanwhile.
   */
  onCodeSent: (mobileNumber: string) => void
}

/** Takes a mobile number, and asks for a one-time password for it. */
export function usePhoneForm({ sendsAppHash = false, onCodeSent }: PhoneFormOptions) {
  const field = useRef<TextInput>(null)
  // The raw text, kept beside the number so that a refused text stays visible for correction.
  const [typed, setTyped] = useState('')
  const [isRefused, setRefused] = useState(false)
  const [error, setError] = useState<string>()
  const [isLoading, setLoading] = useState(false)
  const isStillHere = useIsStillHere()
  const { phoneNumber, updatePhoneNumberWithValidation } = usePhoneNumber('', message => {
    setError(message)
    setRefused(true)
  })

  // The old refusal is cleared before the new text is checked. The other way round, a refusal
  // reported during the check would be wiped out at once.
  function handleNumberInput(text: string) {
    setError(undefined)
    setRefused(false)
    setTyped(text)
    updatePhoneNumberWithValidation(text)
  }

  async function submit() {
    // The keyboard's submit key gets here as well, so the button's loading state alone wouldn't
    // stop a second request.
    if (isLoading) return
    // After a refused text, the form still holds the number before it, but the customer no longer sees that number.
    if (isRefused || phoneNumber.length < NUMBER_LENGTH) return setError(NO_VALID_NUMBER)
    setError(undefined)
    setLoading(true)
    try {
      await requestCode(phoneNumber, sendsAppHash)
      setLoading(false)
      if (isStillHere()) onCodeSent(phoneNumber)
    } catch (caught) {
      const failure = readApiError(caught)
      field.current?.focus()
      MixpanelInstanceEvent('Wrong Phone No. Entered', { phone: phoneNumber, error: failure })
      setLoading(false)
      setError(explain(failure))
    }
  }

  return { field, text: isRefused ? typed : phoneNumber, error, isLoading, handleNumberInput, submit }
}

async function requestCode(mobileNumber: string, sendsAppHash: boolean): Promise<void> {
  TrackingServiceInstance.identify(mobileNumber)
  // Without sendsAppHash the list is empty and appHash is undefined. Otherwise only the first hash
  // is sent.
  const [appHash] = sendsAppHash ? await smsCode.appHashes() : []
  await generateOtp({
    mobile_number: mobileNumber,
    customer_auto_fetch_message: true,
    auto_fetch_hash: appHash,
  })
  TrackingServiceInstance.identify(mobileNumber)
  // A failed request leaves the function above, so this event and the page visit stand for codes
  // that were really requested.
  MixpanelInstanceEvent('Mobile No. Entered', { phone: mobileNumber })
  GlobalScreenTrackingServiceInstance('OTP')
}

/**
 * A refusal for too many requests with a ttl of 30 reads "Made maximum requests, please try again
 * after 30 seconds". Without a ttl, it's explained like other failures: by the error's name, or by
 * the general message if there is none.
 */
function explain({ status, message, name }: ApiError): string {
  const waitSeconds = isRecord(message) ? message.ttl : undefined
  return status === HTTP_STATUS_CODES.TOO_MANY_REQUESTS && waitSeconds
    ? `Made maximum requests, please try again after ${waitSeconds} ${pluralize('second', Number(waitSeconds))}`
    : name || NO_VALID_NUMBER
}
