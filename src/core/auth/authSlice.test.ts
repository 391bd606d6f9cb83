/*
 * Sends single actions through the sign-in reducer and checks which onboarding step is open
 * afterwards. A row of the table holds its title, the state before, the action and the part of the
 * state expected after. No thunk runs and no request is made: the `fulfilled` and `rejected`
 * actions are built by hand and handed straight to the reducer.
 */
import type { AuthState } from '@/core/auth/authSlice'
import {
  authReducer,
  setOnBoardingState,
  setShowLogin,
  setShowOTP,
  userSaveTokensAndLoginFirebase,
} from '@/core/auth/authSlice'
import { noAnswerText, refusalText } from '@/core/http/apiError'
import { createPatientAction, getPatientDetails } from '@/core/user/userOperations'

/**
 * The second argument is the request id. The reducer doesn't read it, so any text will do.
 */
const fetched = (result: object) => getPatientDetails.fulfilled({ result }, 'request')
/**
 * The action creator serializes the error, so the status or network code must travel inside the
 * message, where `readApiError` looks for it. That is why the rows build their texts with
 * `refusalText` and `noAnswerText`.
 */
const failed = (text: string) => getPatientDetails.rejected(new Error(text), 'request')

const signedIn = { isLoggedIn: true, accessToken: 'a', refreshToken: 'r' }
const onboarded = { ...signedIn, has_onboarded: true }
/**
 * Rows spread this first and then name the step they expect to be open, which also checks that the
 * other steps are closed.
 */
const noSteps = { showSignup: false, showOTP: false, showFullName: false }

// The rows keep apart what is known about the name. `has_onboarded: false` or a 404 makes it due,
// but only the 404 opens the name screen. A record without that field, or a 500, leaves `nameStep`
// at "unknown". Somebody already onboarded is never sent back, not even by a 404.
test.each<[string, Partial<AuthState>, Parameters<typeof authReducer>[1], Partial<AuthState>]>([
  [
    'a code is asked for without a new number',
    { mobileNumberForOtp: '98' },
    setShowOTP({ flag: true, mobileNumber: '' }),
    { showOTP: true, mobileNumberForOtp: '98' },
  ],
  ['a stranger signs up', {}, setShowLogin({ flag: true }), { ...noSteps, showSignup: true }],
  [
    'somebody signed in tells their name',
    signedIn,
    setShowLogin({ flag: true }),
    { ...noSteps, showFullName: true },
  ],
  ['an onboarded customer has no step to take', onboarded, setShowLogin({ flag: true }), noSteps],
  ['all steps close', { showOTP: true, showFullName: true }, setShowLogin({ flag: false }), noSteps],
  [
    'onboarding ends whatever the record says',
    { showOTP: true },
    setOnBoardingState({ flag: false }),
    { ...noSteps, has_onboarded: true, loading: 'fulfilled' },
  ],
  [
    'a sign-in without renewed tokens keeps those it has',
    signedIn,
    userSaveTokensAndLoginFirebase.fulfilled(undefined, 'request', undefined),
    { ...signedIn, loading: 'fulfilled' },
  ],
  [
    'an onboarded customer’s record opens the app',
    { ...signedIn, showOTP: true },
    fetched({ has_onboarded: true }),
    { ...noSteps, has_onboarded: true, loading: 'fulfilled' },
  ],
  [
    'a record without a name closes the step of the code, no more',
    { ...signedIn, showOTP: true },
    fetched({ has_onboarded: false }),
    { ...noSteps, has_onboarded: false, nameStep: 'due', loading: 'fulfilled' },
  ],
  [
    'a record that is silent about the name asks nobody for one',
    signedIn,
    fetched({ first_name: 'Asha' }),
    { has_onboarded: false, nameStep: 'unknown' },
  ],
  [
    'a customer without a record tells their name',
    { ...signedIn, showOTP: true },
    failed(refusalText(404, {})),
    { ...noSteps, showFullName: true, nameStep: 'due', loading: 'rejected' },
  ],
  [
    'a broken server asks nobody for a name',
    { ...signedIn, showOTP: true },
    failed(refusalText(500, 'Oops')),
    { showFullName: false, nameStep: 'unknown' },
  ],
  [
    'a saved name that the record doesn’t show is looked for again',
    { ...signedIn, nameStep: 'due' },
    createPatientAction.fulfilled({ result: { has_onboarded: false } }, 'request', { first_name: 'Asha' }),
    { has_onboarded: false, nameStep: 'unknown' },
  ],
  [
    'an onboarded customer keeps the app when the record is missing',
    onboarded,
    failed(refusalText(404, {})),
    { ...noSteps, has_onboarded: true },
  ],
  [
    'a broken server onboards nobody again',
    onboarded,
    failed(refusalText(500, 'Oops')),
    { ...noSteps, has_onboarded: true },
  ],
  [
    'a lost connection is told',
    onboarded,
    failed(noAnswerText('ERR_NETWORK')),
    { networkError: 'Network Error!!', has_onboarded: true, loading: 'rejected' },
  ],
])('%s', (_name, before, action, after) => {
  // No case handles this action, so the reducer answers with its initial state. A row then needs
  // to give only the fields that matter to it.
  const initial = authReducer(undefined, { type: 'start' })
  // Only the fields that a row names are compared. The row of the broken server, for example, says
  // nothing about `showOTP`, which stays open.
  expect(authReducer({ ...initial, ...before }, action)).toMatchObject(after)
})
