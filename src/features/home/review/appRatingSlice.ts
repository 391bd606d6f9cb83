/*
 * Remembers whether the app was rated and when the review question may return, and follows the
 * latest feedback request. The submitFeedback thunk works out the reminder date, sends the
 * feedback, and stores the date once the API call has resolved. Its pending, fulfilled and
 * rejected actions each leave exactly one of the three feedback flags set. The rating and the date
 * are persisted, the flags are not.
 */
import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import { submitFeedbackApi, type AppFeedback } from '@/core/api/customerApi'
import { persistSlice } from '@/core/store/persistSlice'
import { createAppAsyncThunk } from '@/core/store/state'
import { getMobileNumber } from '@/core/store/storeAccess'

type AppRatingState = {
  /** The store's own review prompt once ran to its end. */
  appRated: boolean
  /** An ISO time in UTC. From a day before it, the question may come back. */
  remindMeDate: string | null
  submitFeedbackLoading: boolean
  submitFeedbackSuccess: boolean
  submitFeedbackError: boolean
}

declare module '@/core/store/state' {
  interface RootState {
    appRating: AppRatingState
  }
}

/**
 * Spread in before each step of a request sets its own flag, so the error of an earlier try is
 * gone while the next one loads.
 */
const NO_FEEDBACK = { submitFeedbackLoading: false, submitFeedbackSuccess: false, submitFeedbackError: false }

const initialState: AppRatingState = { appRated: false, remindMeDate: null, ...NO_FEEDBACK }

type Feedback = {
  apiPayload: Omit<AppFeedback, 'mobile_number'>
  additionalPayload: { remindMeAfterDays?: number }
}

/**
 * After feedback has reached the company, the question stays away for a while, even if the company refuses the
 * feedback.
 */
export const submitFeedback = createAppAsyncThunk(
  'appRating/submitFeedback',
  async ({ apiPayload, additionalPayload: { remindMeAfterDays } }: Feedback, { dispatch }) => {
    const mobile_number = await getMobileNumber()
    // Thrown before the request, so feedback without a number of days is rejected unsent.
    if (remindMeAfterDays === undefined) throw new Error('No day is set on which to ask again.')
    // Fractions are dropped: 90.9 gives 90 days. A number that makes no valid date throws here
    // too, before anything is sent.
    const remindMeDate = inCalendarDays(Math.trunc(remindMeAfterDays))
    const answer = await submitFeedbackApi({ ...apiPayload, mobile_number })
    // A failed call has thrown by now, so the earlier date stays as it was.
    dispatch(setRemindMeLater(remindMeDate))
    return answer
  },
)

function inCalendarDays(days: number): string {
  const date = new Date()
  // A day past the month's end rolls over: 20 January plus 90 is day 110, which is 20 April
  // outside leap years.
  date.setDate(date.getDate() + days)
  return date.toISOString()
}

const appRatingSlice = createSlice({
  name: 'appRating',
  initialState,
  reducers: {
    setAppRated(state, { payload }: PayloadAction<boolean>) {
      state.appRated = payload
    },
    setRemindMeLater(state, { payload }: PayloadAction<string>) {
      state.remindMeDate = payload
    },
    resetFeedbackSuccess(state) {
      state.submitFeedbackSuccess = false
    },
    resetFeedbackError(state) {
      state.submitFeedbackError = false
    },
  },
  extraReducers: builder =>
    builder
      .addCase(submitFeedback.pending, state => ({ ...state, ...NO_FEEDBACK, submitFeedbackLoading: true }))
      .addCase(submitFeedback.fulfilled, state => ({ ...state, ...NO_FEEDBACK, submitFeedbackSuccess: true }))
      .addCase(submitFeedback.rejected, state => ({ ...state, ...NO_FEEDBACK, submitFeedbackError: true })),
})

export const { setAppRated, setRemindMeLater, resetFeedbackSuccess, resetFeedbackError } =
  appRatingSlice.actions

export const appRatingReducer = persistSlice(appRatingSlice.reducer, {
  key: 'appRating',
  fields: ['appRated', 'remindMeDate'],
})
