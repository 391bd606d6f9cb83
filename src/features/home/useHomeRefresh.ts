import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDeeplinking } from '@/analytics/deeplinks/DeeplinkContext'
import { useAppDispatch } from '@/core/store/state'
import { getPatientDetails, updateUserActiveOrders } from '@/core/user/userOperations'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/**
 * Runs when the customer comes to the home page with a connection, and when the connection or the way of opening links
 * changes. It follows a link that has waited, and then updates the customer's data. After a return from another app it
 * only updates the data: a link that has brought the customer back is followed elsewhere.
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

  useReturnToScreen(async from => {
    // The effect above hears of the other returns, and of the connection's.
    if (from === 'screen' || !isConnected) return true
    const customer = dispatch(getPatientDetails())
    const orders = await dispatch(updateUserActiveOrders())
    return getPatientDetails.fulfilled.match(await customer) && updateUserActiveOrders.fulfilled.match(orders)
  })
}
