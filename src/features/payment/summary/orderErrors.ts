import { readApiError } from '@/core/http/apiError'
import { RouteNames } from '@/core/navigation/routeNames'
import { isRecord, lookUp } from '@/core/plainObjects'
import { asText } from '@/core/readers'
import { GENERAL_ERROR, LOCK_SLOT_ERRORS } from '@/features/slots/lockErrors'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'

/** For an order whose answer was lost, while the company can't be asked whether it was placed. */
export const ORDER_IN_DOUBT: ErrorSheetMessage = {
  ...GENERAL_ERROR,
  title: 'Your order may have been placed',
  description: 'We got no answer about it.\nPlease check your active orders before you order again.',
  ctaText: 'See Orders',
  supportCtaText: 'Support',
  leadsTo: RouteNames.ACTIVE_ORDERS,
}

const later = { ...GENERAL_ERROR, description: 'Please try again later' }

/**
 * The messages for the customer, by the type of error that the order service names when it refuses an estimation or a
 * checkout.
 */
export const ESTIMATION_ERRORS = {
  customer: {
    ...GENERAL_ERROR,
    title: 'Invalid customer details',
    description: 'Please check your customer details and try again!',
    event: 'customerErrorTryAgainCtaClicked',
  },
  prices: { ...later, title: 'We are unable to fetch prices', event: 'pricesErrorTryAgainCtaClicked' },
  order: {
    ...GENERAL_ERROR,
    title: 'Invalid order',
    description: 'Required order details are missing',
    supportCtaText: 'Support',
    event: 'unknownErrorTryAgainCtaClicked',
  },
  test: { ...later, title: 'We are unable to fetch test details', event: 'testErrorTryAgainCtaClicked' },
  package: {
    ...later,
    title: 'We are unable to fetch checkup details',
    event: 'packageErrorTryAgainCtaClicked',
  },
  partner: {
    ...later,
    title: 'We are unable to fetch partner details',
    event: 'partnerErrorTryAgainCtaClicked',
  },
} satisfies Record<string, ErrorSheetMessage>

/** The order service's reason for a refusal. "slot" means that the held slots have lapsed. */
export function refusalType(failure: unknown): string | undefined {
  const { message: body } = readApiError(failure)
  return isRecord(body) ? asText(body.type) : undefined
}

export const estimationErrorOf = (failure: unknown): ErrorSheetMessage =>
  lookUp<ErrorSheetMessage>(ESTIMATION_ERRORS, refusalType(failure) ?? '') ?? LOCK_SLOT_ERRORS.UNKNOWN
