import { isShortened } from '@/core/text'

const LENGTH = 10
const PREFIXES = ['0', '91', '+91', '0091']
/** A country code with a part of a number, or a part of the country code. */
const UNFINISHED = /^\+?(?:9?|91(?:[6-9]\d{0,8})?)$/

type CheckedPhoneNumber = { isValid: boolean; number: string; errorMessage: string }

/**
 * The one rule for Indian mobile numbers. It allows short numbers, so that it can check a number while it is typed.
 * `isWholeNumber` checks the length, too.
 */
export const PhoneNumberHelper = {
  startsWithValidDigits: (number: string): boolean => /^[6-9]/.test(number),

  getFormattedPhoneNumber(text: string): CheckedPhoneNumber {
    const number = cleaned(text)
    const fault = faultOf(number)
    const isOnlySeparators = number === '' && text !== ''
    return {
      isValid: !fault && !isOnlySeparators,
      number,
      errorMessage: fault ?? 'Enter a valid phone number',
    }
  },

  isWholeNumber(text: string): boolean {
    const { isValid, number } = PhoneNumberHelper.getFormattedPhoneNumber(text)
    return isValid && number.length === LENGTH
  },

  /** The content of a phone field after a change: the new number, or the old one if the new one breaks the rule. */
  getValidPhoneNumberWithFeedback(held = '', typed = '', onError?: (message: string) => void): string {
    const { isValid, number, errorMessage } = PhoneNumberHelper.getFormattedPhoneNumber(typed)
    const isTypedPastTheEnd = held.length === LENGTH && number.length > LENGTH && number.startsWith(held)
    if (isTypedPastTheEnd) return held
    if (isValid) return number
    // A number from the customer's record may break the rule.
    if (faultOf(held) && isShortened(held, typed)) return number
    onError?.(errorMessage)
    return held
  },

  /**
   * The content of a phone field after a change, if the number is only checked later. Ten digits that begin with 91 can
   * be a whole number, or a country code with eight digits. Only the twelfth digit tells, so the field has room for it.
   */
  getTypedNumber(held: string, typed: string): string {
    const number = cleaned(typed.replaceAll('.', ''))
    const fits = number.length <= LENGTH || UNFINISHED.test(number) || isShortened(held, typed)
    return fits ? number : held
  },

  /** Whether the text is a valid number, or becomes one with more digits. */
  canBecomeValid: (text: string): boolean =>
    PhoneNumberHelper.getFormattedPhoneNumber(text).isValid || UNFINISHED.test(text),
}

/** Without separators and prefix. A copied number may have typographic dashes, and invisible marks of its direction. */
function cleaned(text: string): string {
  const number = text.replace(/[\p{Pd}\p{Cf}()\s]/gu, '')
  const prefix = PREFIXES.find(start => number.startsWith(start) && number.length === start.length + LENGTH)
  return prefix ? number.slice(prefix.length) : number
}

function faultOf(number: string): string | undefined {
  if (number === '') return undefined
  if (!/^[0-9]+$/.test(number)) return 'Phone number may only contain digits (0-9)'
  if (number.length > LENGTH) return 'Phone number can not exceed 10 digits'
  if (!PhoneNumberHelper.startsWithValidDigits(number)) return 'Phone number must start with 6, 7, 8 or 9'
  return undefined
}
