import { EventNames } from '@/analytics/eventNames'
import { readApiError } from '@/core/http/apiError'
import { SlotGone } from '@/features/slots/pictures/SlotGone'
import { FailurePicture } from '@/ui/failures/FailurePicture'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'

const PICTURE_WIDTH = 150

export const GENERAL_ERROR = { icon: <FailurePicture width={PICTURE_WIDTH} />, ctaText: 'Try Again' }

/** The messages for slots that couldn't be held. `UNKNOWN` is also for all failures without a row here. */
export const LOCK_SLOT_ERRORS = {
  SLOT_UNAVAILABLE: {
    icon: <SlotGone width={PICTURE_WIDTH} />,
    title: 'Slot unavailable',
    description: 'Sorry, the slot you were trying to book is not available.',
    ctaText: 'Book another slot',
    event: EventNames.appSlotUnavailableBookAnotherSlotCtaClicked,
  },
  THROTTLED: {
    ...GENERAL_ERROR,
    title: 'Too many requests',
    description: 'We’re sorry, but you have sent too many requests to us recently. Please try again later.',
    event: 'throttledTryAgainCtaClicked',
  },
  UNKNOWN: {
    ...GENERAL_ERROR,
    title: 'Something went wrong',
    description: 'There seems to be a problem with our system.\nPlease contact support or try again',
    supportCtaText: 'Support',
    event: 'unknownErrorTryAgainCtaClicked',
  },
} satisfies Record<string, ErrorSheetMessage>

/**
 * The sheet's message after a failed lock. undefined if the answer was lost, or if a newer lock has replaced this one.
 */
export function lockErrorOf(failure: unknown): ErrorSheetMessage | undefined {
  const { code, status } = readApiError(failure)
  if (code === 'ERR_NETWORK' || code === 'ERR_CANCELED') return undefined
  if (status === 404 || status === 408) return LOCK_SLOT_ERRORS.SLOT_UNAVAILABLE
  return status === 429 ? LOCK_SLOT_ERRORS.THROTTLED : LOCK_SLOT_ERRORS.UNKNOWN
}
