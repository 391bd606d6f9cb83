import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDeeplinking } from '@/analytics/deeplinks/DeeplinkContext'
import { useAppDispatch } from '@/core/store/state'
import { getPatientDetails, updateUserActiveOrders } from '@/core/user/userOperations'

/**
 * What the home page does each time the customer comes to it with a connection, and again when the connection or
 * the way links are opened changes: follow a link that waited, then bring the customer's data up to date.
 */
export function useHomeRefresh(isConnected: boolean | null): void {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const { navigateToDeepLink } = useDeeplinking()

  useEffect(() => {
    if (!isFocused || !isConnected) return
    navigateToDeepLink()
    void dispatch(getPatientDetails())
    void dispatch(updateUserActiveOrders())
  }, [dispatch, isConnected, isFocused, navigateToDeepLink])
}
