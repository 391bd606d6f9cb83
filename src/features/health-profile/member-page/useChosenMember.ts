import { useState } from 'react'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { useMembers } from '@/features/health-records/timeline/useMembers'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/**
 * Whose page it is: the member's for whom it was opened, until another is chosen. Opened for nobody, it is the
 * customer's own.
 */
export function useChosenMember(customer: CustomerRelation | undefined) {
  const [chosen, setChosen] = useState({ customer, member: customer })
  // A page that is still open may be opened again, for somebody else.
  if (chosen.customer !== customer) setChosen({ customer, member: customer })
  const { members, missingMembers, loadMembers } = useMembers()
  const areAwaited = missingMembers !== undefined && !missingMembers.onRetry

  // Elsewhere members are renamed, added and merged.
  useReturnToScreen(loadMembers)

  const member =
    members.find(({ id }) => id === chosen.member?.id) ??
    chosen.member ??
    members.find(({ relationship }) => relationship === 'self')
  // Of a member who was given by name alone, the rest comes with the family.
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
