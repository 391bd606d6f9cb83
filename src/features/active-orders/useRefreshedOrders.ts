import { useEffect, useRef, useState } from 'react'
import { PENDING } from '@/core/store/requestStatus'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { updateUserActiveOrders } from '@/core/user/userOperations'

/** A load of the customer's record that got no answer never ends. */
const MOST_WAIT_MS = 5_000

/**
 * Brings the active orders up to date, once. While there is no list yet it lets the customer's other loads go first:
 * one of them may bring it. Says whether the first list is still awaited.
 */
export function useRefreshedOrders(): boolean {
  const dispatch = useAppDispatch()
  const hasList = useAppSelector(state => state.user.activeOrdersFromServer)
  const isBusy = useAppSelector(state => state.user.loading === PENDING)
  const hasAsked = useRef(false)
  const [hasEnded, setEnded] = useState(false)
  const mustWait = isBusy && !hasList

  useEffect(() => {
    if (hasAsked.current) return
    function refresh() {
      hasAsked.current = true
      void dispatch(updateUserActiveOrders()).then(() => setEnded(true))
    }
    if (!mustWait) return refresh()
    const patience = setTimeout(refresh, MOST_WAIT_MS)
    return () => clearTimeout(patience)
  }, [dispatch, mustWait])

  return !hasList && !hasEnded
}
