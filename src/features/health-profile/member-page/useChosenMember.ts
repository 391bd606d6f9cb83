import { useState } from 'react'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { useMembers } from '@/features/health-records/timeline/useMembers'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/**
 * The member whose page it is. It is the one for whom the page was opened, until the customer chooses another. If the
 * page was opened for nobody, it is the customer's own.
 */
export function useChosenMember(customer: CustomerRelation | undefined) {
  const [chosen, setChosen] = useState({ customer, member: customer })
  // The open page may be opened again for another member.
  if (chosen.customer !== customer) setChosen({ customer, member: customer })
  const { members, missingMembers, loadMembers } = useMembers()
  const areAwaited = missingMembers !== undefined && !missingMembers.onRetry

  // Other screens rename, add and merge members.
  useReturnToScreen(loadMembers)

  const member =
    members.find(({ id }) => id === chosen.member?.id) ??
    chosen.member ??
    members.find(({ relationship }) => relationship === 'self')
  // If the page was opened with only a name, the member's other details come with the family.
  useFailedLoad(member && missingMembers?.onRetry)
  return {
    member,
    members,
    missingMembers,
    isNobodyKnown: !member && !areAwaited,
    setMember: (next: CustomerRelation) => setChosen({ customer, member: next }),
    loadMembers,
  }
}
