import { useEffect, useEffectEvent, useRef } from 'react'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { getMembersList } from '@/core/api/familyApi'
import { showErrorToast } from '@/core/messages/toast'
import { untilLogout } from '@/core/store/session'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** Opens the customer's entry in the family's list. A press before the list has come waits for it. */
export function useOwnEntry(openEntry: (entry: CustomerRelation) => void) {
  const entry = useRef<CustomerRelation>(undefined)
  const isAwaited = useRef(false)
  const isStillHere = useIsStillHere()
  const [, run] = useOneAtATime()

  const load = () =>
    run(async () => {
      const members = await untilLogout(getMembersList()).then(
        answer => answer.members ?? [],
        () => [],
      )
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
