import { useEffect, useState } from 'react'
import { keepTrying } from '@/app/keepTrying'
import { delayNameStep, resetNetWorkError } from '@/core/auth/authSlice'
import { initializeRemoteConfig, useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { readApiError, type ApiError } from '@/core/http/apiError'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'
import { isAppUpdated, updateAppVersion } from '@/core/update/appVersion'
import { getPatientDetails, getUserDetails } from '@/core/user/userOperations'
import { network } from '@/platform/network'

/** Fetches the configuration documents, once. True when that has come to an end, whatever end. */
export function useRemoteConfigStart(): boolean {
  const { isEnabled, getAllRemoteConfig } = useRemoteConfig()
  const [isSettled, setSettled] = useState(false)

  useEffect(() => {
    const fetchDocuments = async () => {
      await initializeRemoteConfig(isEnabled, await isAppUpdated())
      await getAllRemoteConfig()
      void updateAppVersion()
    }
    // Without the version stored, the next start fetches again without waiting for the interval.
    fetchDocuments()
      .catch(() => undefined)
      .finally(() => setSettled(true))
    // Once a start: the documents that arrive change the context, which must not fetch them again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [])

  return isSettled
}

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
    return keepTrying(async () => {
      const outcome = await dispatch(getPatientDetails())
      if (!('error' in outcome) || isAnswerEnough(readApiError(outcome.error))) return true
      failures += 1
      if (failures === FAILURES_BEFORE_NOTICE || network.isConnected() === false) dispatch(delayNameStep())
      return false
    })
  }, [dispatch, isLoggedIn, isNameDue])
}

const FAILURES_BEFORE_NOTICE = 2

/** Whoever may use the app needs no more than an answer. Until then only the record itself can open the app. */
function isAnswerEnough({ code }: ApiError): boolean {
  const { has_onboarded, nameStep } = currentState().auth
  return nameStep === 'due' || (has_onboarded && code !== 'ERR_NETWORK')
}
