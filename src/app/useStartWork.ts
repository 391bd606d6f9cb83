import { useEffect, useState } from 'react'
import { keepTrying } from '@/app/keepTrying'
import { resetNetWorkError } from '@/core/auth/authSlice'
import { initializeRemoteConfig, useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { readApiError } from '@/core/http/apiError'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { isAppUpdated, updateAppVersion } from '@/core/update/appVersion'
import { getPatientDetails, getUserDetails } from '@/core/user/userOperations'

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

  useEffect(() => {
    dispatch(resetNetWorkError())
    if (!isLoggedIn) return
    void dispatch(getUserDetails())
    // Without an answer nobody knows whether the customer has onboarded, and the loading screen would stay.
    return keepTrying(async () => {
      const outcome = await dispatch(getPatientDetails())
      return !('error' in outcome) || readApiError(outcome.error).code !== 'ERR_NETWORK'
    })
  }, [dispatch, isLoggedIn])
}
