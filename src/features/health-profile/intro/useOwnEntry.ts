import { useEffect, useEffectEvent, useRef } from 'react'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { showErrorToast } from '@/core/messages/toast'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch, type AppThunk } from '@/core/store/state'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import { selectFamily } from '@/core/user/userSlice'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** Fetches the family's list. If it lacks somebody whom the customer's record names, that is fetched again, too. */
const loadFamily = (): AppThunk<Promise<CustomerRelation[]>> => async (dispatch, getState) => {
  const { members = [] } = await dispatch(getPatientMemberList()).unwrap()
  const hasLeft = ({ id, relationship }: CustomerRelation) =>
    relationship !== 'self' && !members.some(member => member.id === id)
  if (selectFamily(getState())?.some(hasLeft)) void dispatch(getPatientDetails())
  return members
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
    isAwaited.current = true
    load()
  }
}
