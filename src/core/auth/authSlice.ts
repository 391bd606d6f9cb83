import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice, isAnyOf } from '@reduxjs/toolkit'
import type { LoginTokens } from '@/core/api/authApi'
import { readApiError } from '@/core/http/apiError'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import type { RenewedTokens } from '@/core/http/storeLink'
import { persistSlice } from '@/core/store/persistSlice'
import type { RequestStatus } from '@/core/store/requestStatus'
import { FULFILLED, IDLE, PENDING, REJECTED } from '@/core/store/requestStatus'
import { emptiedByLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import { createAppAsyncThunk } from '@/core/store/state'
import { createPatientAction, getPatientDetails } from '@/core/user/userOperations'

export type AuthState = {
  loading: RequestStatus
  accessToken: string
  refreshToken: string
  /** The customer has given a name, and may use the app. */
  has_onboarded: boolean
  isLoggedIn: boolean
  networkError: string | null
  showSignup: boolean
  showOTP: boolean
  showFullName: boolean
  mobileNumberForOtp: string
  nameStep: NameStep
}

/**
 * Whether the app asks for the customer's name. Only the customer's record says if there is one already, and a new name
 * must not replace it. "delayed" means that the record can't be fetched for now.
 */
type NameStep = 'unknown' | 'delayed' | 'due'

declare module '@/core/store/state' {
  interface RootState {
    auth: AuthState
  }
}

const initialState: AuthState = {
  loading: IDLE,
  accessToken: '',
  refreshToken: '',
  has_onboarded: false,
  isLoggedIn: false,
  networkError: null,
  showSignup: false,
  showOTP: false,
  showFullName: false,
  mobileNumberForOtp: '',
  nameStep: 'unknown',
}

/** Both only carry tokens into the slice. */
export const userLogin = createAppAsyncThunk('auth/login', async (tokens: LoginTokens) => tokens)
export const userSaveTokensAndLoginFirebase = createAppAsyncThunk(
  'auth/saveTokensAndLoginFirebase',
  async (tokens: RenewedTokens | undefined) => tokens,
)

const CLOSED_STEPS = { showSignup: false, showOTP: false, showFullName: false }

const endOnboarding = (state: AuthState) =>
  Object.assign(state, { ...CLOSED_STEPS, loading: FULFILLED, has_onboarded: true, networkError: null })

function keepTokens(state: AuthState, { access, refresh }: RenewedTokens) {
  state.accessToken = access
  state.refreshToken = refresh
}

type Flag = PayloadAction<{ flag: boolean }>

const authSlice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    /**
     * A logout does more than this. Each slice that is `emptiedByLogout` forgets the customer. `app/store.ts` empties
     * the caches and the slow store, and resets analytics. `leftSlots.ts` releases held slots.
     * `BackgroundLogoutHandler` clears files, cookies and web pages.
     */
    logoutUser: () => initialState,
    resetNetWorkError(state) {
      state.networkError = null
    },
    setNetworkError(state, { payload }: PayloadAction<string>) {
      state.networkError = payload
    },
    setShowSignup(state, { payload }: Flag) {
      state.showSignup = payload.flag
    },
    setShowOTP(state, { payload }: PayloadAction<{ flag: boolean; mobileNumber?: string }>) {
      state.showOTP = payload.flag
      if (payload.mobileNumber) state.mobileNumberForOtp = payload.mobileNumber
    },
    setShowFullName(state, { payload }: Flag) {
      state.showFullName = payload.flag
    },
    /** Opens the step that the customer has reached, or closes all steps. */
    setShowLogin(state, { payload }: Flag) {
      if (!payload.flag) Object.assign(state, CLOSED_STEPS)
      else if (!state.has_onboarded) state[state.isLoggedIn ? 'showFullName' : 'showSignup'] = true
    },
    delayNameStep(state) {
      if (state.isLoggedIn && state.nameStep === 'unknown') state.nameStep = 'delayed'
    },
    setOnBoardingState(state, _action: PayloadAction<Record<string, unknown>>) {
      endOnboarding(state)
    },
  },
  extraReducers: builder =>
    builder
      .addCase(userLogin.fulfilled, (state, { payload }) => {
        keepTokens(state, payload)
        Object.assign(state, { loading: FULFILLED, isLoggedIn: true, networkError: null })
      })
      .addCase(userSaveTokensAndLoginFirebase.fulfilled, (state, { payload }) => {
        if (payload) keepTokens(state, payload)
        Object.assign(state, { loading: FULFILLED, networkError: null })
      })
      .addCase(getPatientDetails.fulfilled, (state, { payload }) => {
        const { has_onboarded } = payload.result
        if (has_onboarded) endOnboarding(state)
        // If the record doesn't say, it is fetched again.
        else if (has_onboarded === false) Object.assign(state, { showOTP: false, nameStep: 'due' })
        state.loading = FULFILLED
      })
      .addCase(getPatientDetails.rejected, (state, { error }) => {
        const { code, status } = readApiError(error)
        state.loading = REJECTED
        if (code === 'ERR_NETWORK') state.networkError = 'Network Error!!'
        else if (status === HTTP_STATUS_CODES.NOT_FOUND && !state.has_onboarded)
          Object.assign(state, { ...CLOSED_STEPS, showFullName: true, nameStep: 'due' })
      })
      .addCase(createPatientAction.fulfilled, (state, { payload }) => {
        // The onboarding ends when the customer has saved a name. If the answer doesn't say that, the record is looked
        // at again.
        if (!payload.result?.has_onboarded) state.nameStep = 'unknown'
      })
      .addCase(createPatientAction.rejected, state => {
        state.loading = REJECTED
      })
      .addMatcher(
        isAnyOf(
          userLogin.pending,
          userSaveTokensAndLoginFirebase.pending,
          getPatientDetails.pending,
          createPatientAction.pending,
        ),
        state => {
          state.loading = PENDING
        },
      ),
})

export const {
  logoutUser,
  resetNetWorkError,
  setNetworkError,
  setShowSignup,
  setShowOTP,
  setShowFullName,
  setShowLogin,
  delayNameStep,
  setOnBoardingState,
} = authSlice.actions

export const authReducer = persistSlice(emptiedByLogout(authSlice.reducer), {
  key: 'auth',
  fields: ['accessToken', 'refreshToken', 'has_onboarded', 'isLoggedIn'],
})

export const selectAccessToken = (state: RootState) => state.auth.accessToken
export const selectRefreshToken = (state: RootState) => state.auth.refreshToken
