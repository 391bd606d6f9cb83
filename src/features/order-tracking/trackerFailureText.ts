import { readApiError } from '@/core/http/apiError'
import { asFilledText, asRecord } from '@/core/readers'

export const SOMETHING_WENT_WRONG = 'Something went wrong, Please try again after sometime.'

const asRefusal = asRecord({ detail: asFilledText, message: asFilledText, error: asFilledText })

/** The service's own words about a refusal, if there are any. */
export function failureText(failure: unknown): string {
  const { detail, message, error } = asRefusal(readApiError(failure).message) ?? {}
  return detail ?? message ?? error ?? SOMETHING_WENT_WRONG
}

export const isSlotTaken = (failure: unknown): boolean => String(failure).includes('Slot unavailable')
