import { useEffect } from 'react'
import { delayNameStep, resetNetWorkError } from '@/core/auth/authSlice'
import { readApiError, type ApiError } from '@/core/http/apiError'
import { keepTrying } from '@/core/http/keepTrying'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'
import { getPatientDetails, getUserDetails } from '@/core/user/userOperations'
import { network } from '@/platform/device/network'

/** Fetches the account and the customer's record at the start and after each sign-in. */
export function useCustomerRecords(): void {
  const dispatch = useAppDispatch()
  const isLoggedIn = useAppSelector(state => state.auth.isLoggedIn)
  const isNameDue = useAppSelector(state => state.auth.nameStep === 'due')

  useEffect(() => {
    dispatch(resetNetWorkError())
    if (isLoggedIn) void dispatch(getUserDetails())
  }, [dispatch, isLoggedIn])

  useEffect(() => {
    if (!isLoggedIn || isNameDue) return
    let failures = 0
    const notice = setTimeout(() => dispatch(delayNameStep()), LONGEST_SILENCE_MS)
    const stop = keepTrying(async () => {
      const outcome = await dispatch(getPatientDetails())
      if (isAnswerEnough('error' in outcome ? readApiError(outcome.error) : {})) {
        clearTimeout(notice)
        return true
      }
      failures += 1
      if (failures === FAILURES_BEFORE_NOTICE || network.isConnected() === false) dispatch(delayNameStep())
      return false
    })
    return () => {
      clearTimeout(notice)
      stop()
    }
  }, [dispatch, isLoggedIn, isNameDue])
}

const FAILURES_BEFORE_NOTICE = 2
const LONGEST_SILENCE_MS = 10_000

/**
 * Whether to stop asking for the customer's record. After a refusal another try won't help. Other failures pass, so the
 * app asks again: without the record nobody can book for the family. Before the sign-up is complete, only the record
 * lets the customer go on.
 */
function isAnswerEnough({ code }: ApiError): boolean {
  const { has_onboarded, nameStep } = currentState().auth
  return nameStep === 'due' || (has_onboarded && (!code || code === 'ERR_BAD_REQUEST'))
}
