import { useState } from 'react'
import { PhoneNumberHelper } from '@/core/phoneNumber'

/** Holds the typed part of a mobile number. It never holds a number that breaks the rule. */
export function usePhoneNumber(initialNumber = '', onError?: (message: string) => void) {
  const [phoneNumber, updatePhoneNumber] = useState(initialNumber)
  return {
    phoneNumber,
    updatePhoneNumber,
    updatePhoneNumberWithValidation: (typed: string) =>
      updatePhoneNumber(PhoneNumberHelper.getValidPhoneNumberWithFeedback(phoneNumber, typed, onError)),
  }
}
