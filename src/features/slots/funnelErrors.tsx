import { EventNames } from '@/analytics/eventNames'
import { readApiError } from '@/core/http/apiError'
import { RouteNames } from '@/core/navigation/routeNames'
import { isRecord, lookUp } from '@/core/plainObjects'
import { asText } from '@/core/readers'
import { SlotGone } from '@/features/slots/pictures/SlotGone'
import { FailurePicture } from '@/ui/failures/FailurePicture'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'

const PICTURE_WIDTH = 150

const general = { icon: <FailurePicture width={PICTURE_WIDTH} />, ctaText: 'Try Again' }

/** Why slots could not be held. `UNKNOWN` also serves for every other failure without a row. */
export const LOCK_SLOT_ERRORS = {
  SLOT_UNAVAILABLE: {
    icon: <SlotGone width={PICTURE_WIDTH} />,
    title: 'Slot unavailable',
    description: 'Sorry, the slot you were trying to book is not available.',
    ctaText: 'Book another slot',
    event: EventNames.appSlotUnavailableBookAnotherSlotCtaClicked,
  },
  THROTTLED: {
    ...general,
    title: 'Too many requests',
    description: 'We’re sorry, but you have sent too many requests to us recently. Please try again later.',
    event: 'throttledTryAgainCtaClicked',
  },
  UNKNOWN: {
    ...general,
    title: 'Something went wrong',
    description: 'There seems to be a problem with our system.\nPlease contact support or try again',
    supportCtaText: 'Support',
    event: 'unknownErrorTryAgainCtaClicked',
  },
} satisfies Record<string, ErrorSheetMessage>

/** For an order whose answer was lost, while the company can't be asked whether it was placed. */
export const ORDER_IN_DOUBT: ErrorSheetMessage = {
  ...general,
  title: 'Your order may have been placed',
  description: 'We got no answer about it.\nPlease check your active orders before you order again.',
  ctaText: 'See Active Orders',
  leadsTo: RouteNames.ACTIVE_ORDERS,
}

const later = { ...general, description: 'Please try again later' }

/**
 * What the customer is told, by the type of error that the order service names when it refuses an estimation or a
 * checkout.
 */
export const ESTIMATION_ERRORS = {
  customer: {
    ...general,
    title: 'Invalid customer details',
    description: 'Please check your customer details and try again!',
    event: 'customerErrorTryAgainCtaClicked',
  },
  prices: { ...later, title: 'We are unable to fetch prices', event: 'pricesErrorTryAgainCtaClicked' },
  order: {
    ...general,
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

/** Why the order service refused: "slot" when the held slots have lapsed. */
export function refusalType(failure: unknown): string | undefined {
  const { message: body } = readApiError(failure)
  return isRecord(body) ? asText(body.type) : undefined
}

export const estimationErrorOf = (failure: unknown): ErrorSheetMessage =>
  lookUp<ErrorSheetMessage>(ESTIMATION_ERRORS, refusalType(failure) ?? '') ?? LOCK_SLOT_ERRORS.UNKNOWN

/**
 * What to tell when a lock failed: nothing for a lost connection, which has its own notice, nor for a lock that was
 * cancelled for a newer one.
 */
export function lockErrorOf(failure: unknown): ErrorSheetMessage | undefined {
  const { code, status } = readApiError(failure)
  if (code === 'ERR_NETWORK' || code === 'ERR_CANCELED') return undefined
  if (status === 404 || status === 408) return LOCK_SLOT_ERRORS.SLOT_UNAVAILABLE
  return status === 429 ? LOCK_SLOT_ERRORS.THROTTLED : LOCK_SLOT_ERRORS.UNKNOWN
}
