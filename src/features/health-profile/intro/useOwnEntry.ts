/*
 * Fetches the family's list on mounting and gives back a press handler that opens the customer's
 * own entry from it. A ref keeps the entry once found, so later presses open it without another
 * request. A press with no entry yet sets a flag and calls load(), and the fetch that ends next
 * answers that press by opening the entry or showing an error.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { showErrorToast } from '@/core/messages/toast'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch, type AppThunk } from '@/core/store/state'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import { remainingIn, selectFamily } from '@/core/user/userSlice'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/**
 * Makes one comparable string of the ids. Sorting takes the order out of it: 5 and 12 give "12,5"
 * either way round.
 */
const relativesIn = (family: CustomerRelation[]) =>
  family
    .filter(({ relationship }) => relationship !== 'self')
    .map(({ id }) => String(id))
    .sort()
    .join()

/** Fetches the family's list. If other relatives than these are offered, the customer's record is out of date. */
const loadFamily = (): AppThunk<Promise<CustomerRelation[]>> => async (dispatch, getState) => {
  const list = await dispatch(getPatientMemberList()).unwrap()
  const offered = selectFamily(getState())
  // Without a family in the store there is nothing to compare. The update is not awaited, so the
  // caller gets its list at once.
  if (offered && relativesIn(offered) !== relativesIn(remainingIn(list))) void dispatch(getPatientDetails())
  return list.members ?? []
}

/** Opens the customer's entry in the family's list. A press before the list has come waits for it. */
export function useOwnEntry(openEntry: (entry: CustomerRelation) => void) {
  const dispatch = useAppDispatch()
  const entry = useRef<CustomerRelation>(undefined)
  const isAwaited = useRef(false)
  const isStillHere = useIsStillHere()
  const [, run] = useOneAtATime()

  const load = () =>
    run(async () => {
      // A failed fetch counts as an empty list, which leaves no entry, so a later press tries
      // again.
      const members = await untilLogout(dispatch(loadFamily())).catch(() => [])
      entry.current = members.find(({ relationship }) => relationship === 'self')
      if (!isAwaited.current) return
      isAwaited.current = false
      if (!isStillHere()) return
      if (entry.current) openEntry(entry.current)
      else showErrorToast('Something went wrong, please try again')
    })
  const open = useEffectEvent(load)
  useEffect(() => open(), [])

  return () => {
    if (entry.current) return openEntry(entry.current)
    // Set before load(), so that a fetch already under way finds the flag when it ends.
    isAwaited.current = true
    load()
  }
}
