import { useState } from 'react'
import { PhoneNumberHelper } from '@/core/phoneNumber'

/** Holds a mobile number as far as it has been typed. It never holds one that breaks the rule. */
export function usePhoneNumber(initialNumber = '', onError?: (message: string) => void) {
  const [phoneNumber, updatePhoneNumber] = useState(initialNumber)
  return {
    phoneNumber,
    updatePhoneNumber,
    updatePhoneNumberWithValidation: (typed: string) =>
      updatePhoneNumber(PhoneNumberHelper.getValidPhoneNumberWithFeedback(phoneNumber, typed, onError)),
  }
}
