/*
 * Checks the review rules against a fixed time, and the feedback thunk against a fresh store and a
 * pretended server. The thunk reads the real clock, so its reminder date is measured from the
 * present and not from NOW.
 */
import type { ActiveOrder } from '@/core/api/customerRecords'
import { submitFeedback } from '@/features/home/review/appRatingSlice'
import { findOrderToReview, isReviewDue } from '@/features/home/review/reviewRules'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

const NOW = new Date('2026-03-09T08:00:00Z')
const HOUR_MS = 3_600_000
/**
 * Negative hours lie before NOW.
 */
const inHours = (hours: number) => new Date(NOW.getTime() + hours * HOUR_MS).toISOString()

// 25 and 23 hours stand on either side of the one-day limit. The third row shows that a rating
// outweighs a reminder that has passed.
test.each([
  ['never asked', false, null, true],
  ['rated', true, null, false],
  ['rated, and the reminder has passed', true, inHours(-48), false],
  ['the reminder is 25 hours ahead', false, inHours(25), false],
  ['the reminder is 23 hours ahead', false, inHours(23), true],
  ['the reminder has passed', false, inHours(-48), true],
])('is the review due? %s', (_, appRated, remindMeDate, isDue) =>
  expect(isReviewDue({ appRated, remindMeDate }, NOW)).toBe(isDue),
)

/**
 * Without hours the order is completed but has no time of completion.
 */
const completed = (id: number, hours?: number): ActiveOrder => ({
  id,
  status: 'completed',
  completed_on: hours === undefined ? undefined : inHours(hours),
})

// With 0 days set, 23 hours count as 0 whole days and fail, while 24 count as 1 and pass. With
// nothing set the limit is -1, so an order completed just now passes. In the last two rows a later
// order is old enough, yet the first completed one decides.
test.each([
  ['a day is not yet over', [completed(1, -23)], 0, undefined],
  ['a day is over', [{ id: 9, status: 'confirmed' }, completed(1, -24)], 0, 1],
  ['no waiting time is set', [completed(1, 0)], undefined, 1],
  ['only the first completed order counts', [completed(1, -2), completed(2, -500)], 0, undefined],
  ['it doesn’t say when', [completed(1), completed(2, -500)], undefined, undefined],
])('which order is asked about? %s', (_, orders, showAfterDays, id) =>
  expect(findOrderToReview(orders, NOW, showAfterDays)?.id).toBe(id),
)

// A row without days expects a failure: no reminder date and the error flag set. The refused
// feedback was still sent once, whereas a missing number of days stops it before the request.
test.each<[string, Answer, number | undefined, { requests: number; days?: number }]>([
  ['accepted', [200, { result: 'accepted' }], 90.9, { requests: 1, days: 90 }],
  ['taken with another answer', [200, { result: 'noted' }], 3, { requests: 1, days: 3 }],
  ['refused', [500], 90, { requests: 1 }],
  ['no day to ask again is set', [200, { result: 'accepted' }], undefined, { requests: 0 }],
])('feedback: %s', async (_, answer, remindMeAfterDays, { requests, days }) => {
  const store = freshStore()
  const sent = pretendServer(() => answer)
  const apiPayload = { request_id: 'BLR1', feedback_reason: 'Late' }
  await store.dispatch(submitFeedback({ apiPayload, additionalPayload: { remindMeAfterDays } }))

  const { remindMeDate, ...flags } = store.getState().appRating
  // Stays null when no date was stored. Rounding absorbs the time the test takes, and the hour
  // that a clock change can add or remove.
  const daysAhead = remindMeDate && Math.round((Date.parse(remindMeDate) - Date.now()) / (24 * HOUR_MS))
  expect(sent).toHaveLength(requests)
  expect(daysAhead).toBe(days ?? null)
  expect(flags).toMatchObject({
    submitFeedbackLoading: false,
    submitFeedbackSuccess: days !== undefined,
    submitFeedbackError: days === undefined,
  })
})
