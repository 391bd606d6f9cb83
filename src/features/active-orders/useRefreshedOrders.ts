import { useEffect, useEffectEvent, useRef } from 'react'
import { hasSucceeded } from '@/core/hasSucceeded'
import { PENDING } from '@/core/store/requestStatus'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { useLoad, type Missing } from '@/core/useLoad'
import { updateUserActiveOrders } from '@/core/user/userOperations'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/** The longest wait for the customer's record, whose load may never get an answer. */
const MOST_WAIT_MS = 5_000

/**
 * Updates the active orders when the screen opens, and whenever the customer comes back to it. If there is no list yet,
 * the customer's other loads go first, since one of them may bring it. Returns a `Missing` until it is known whether
 * there are orders, and if the orders may be out of date.
 */
export function useRefreshedOrders(): Missing | undefined {
  const dispatch = useAppDispatch()
  const hasList = useAppSelector(state => state.user.activeOrdersFromServer)
  const hasOrders = useAppSelector(state => state.user.activeOrders.length > 0)
  const isBusy = useAppSelector(state => state.user.loading === PENDING)
  const hasAsked = useRef(false)
  const { load, missing } = useLoad(hasList, () => dispatch(updateUserActiveOrders()).unwrap())
  const mustWait = isBusy && !hasList

  const refresh = useEffectEvent(() => {
    hasAsked.current = true
    void load()
  })
  useEffect(() => {
    if (hasAsked.current) return
    if (!mustWait) return refresh()
    const patience = setTimeout(() => refresh(), MOST_WAIT_MS)
    return () => clearTimeout(patience)
  }, [mustWait])

  // A list that is shown stays as it is until the new one has come.
  useReturnToScreen(() => (missing ? load() : hasSucceeded(dispatch(updateUserActiveOrders()).unwrap())))

  return hasOrders && !missing?.onRetry ? undefined : missing
}
