import { useRef } from 'react'
import { getPatient } from '@/core/api/customerApi'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { isRefusal } from '@/core/http/apiError'
import { untilLogout } from '@/core/store/session'
import { useAppSelector } from '@/core/store/state'
import { compareStrings } from '@/core/text'

type Family = CustomerRelation[] | undefined
type LostTry = { name: string; before: Family; id?: RecordId }

/**
 * Adds a member to the family only once, even if the customer has to try several times, and finds the new member there.
 */
export function useNewMember() {
  const family = useAppSelector(state => state.user.customer_relations)
  /** The last try that got no answer. The server may still have added the member. */
  const lostTry = useRef<LostTry>(undefined)

  /** If a lost try has added the member, changes that member instead. */
  async function add(
    name: string,
    create: () => Promise<unknown>,
    change: (id: RecordId) => Promise<unknown>,
  ) {
    const lost = lostTry.current
    if (lost) {
      const { result } = await untilLogout(getPatient())
      lost.id ??= newMemberOf(result.customer_relations, lost.before, lost.name)?.id
      if (lost.id !== undefined) return change(lost.id)
    }
    try {
      await create()
    } catch (error) {
      if (!isRefusal(error)) lostTry.current = { name, before: lost?.before ?? family }
      throw error
    }
  }

  return {
    add,
    findIn: (now: Family, name: string) => newMemberOf(now, lostTry.current?.before ?? family, name),
  }
}

const newMemberOf = (family: Family, before: Family, name: string) =>
  // If the old family isn't known, nobody can say who is new.
  before && family?.find(one => !before.some(({ id }) => id === one.id) && compareStrings(one.name, name))
