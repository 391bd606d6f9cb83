import { useState } from 'react'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { getMembersList } from '@/core/api/familyApi'
import { useLoad } from '@/core/useLoad'
import { remainingIn } from '@/core/user/userSlice'

/** The family from which the customer chooses. After a failure the last known family stays. */
export function useMembers() {
  const [members, setMembers] = useState<CustomerRelation[]>([])
  const { load, missing } = useLoad(false, getMembersList, list => setMembers(remainingIn(list)))
  return { members, loadMembers: load, missingMembers: members.length > 0 ? undefined : missing }
}
