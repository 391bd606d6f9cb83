import { createSelector } from '@reduxjs/toolkit'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { RootState } from '@/core/store/state'
import { useAppSelector } from '@/core/store/state'

// A member's look is the colour of the figure that stands for them, the same on every screen. The colours themselves
// stand in `ui/pictures/personColors.ts`.

/** The customer's own look, or a relative's by its number. */
export type Look = 'self' | number

/** Colours for relatives. Each has two looks, so twice as many relatives can be told apart. */
export const RELATIVE_COLORS = 6
const RELATIVE_LOOKS = 2 * RELATIVE_COLORS

/**
 * The person whose look is wanted. Members of the family are found by their id. People in an order have no id of ours,
 * and are found by their name.
 */
export type Person = { id?: RecordId | null; relationship?: string; name?: string }

export const SELF: Person = { relationship: 'self' }

/**
 * Gives a look to each id that has none. Every id has a favourite look, so looks stay when a member joins or leaves. If
 * two ids have the same favourite, the first one keeps it. The second one gets the next free look, until the first one
 * leaves.
 */
export function giveLooks(ids: string[], given: ReadonlyMap<string, Look> = new Map()): Map<string, Look> {
  const looks = new Map(given)
  const taken = new Set(given.values())
  for (const id of ids) {
    if (looks.has(id)) continue
    const favourite = numberOf(id) % RELATIVE_COLORS
    const choices = Array.from({ length: RELATIVE_LOOKS }, (_, step) => {
      const round = step < RELATIVE_COLORS ? 0 : RELATIVE_COLORS
      return ((favourite + step) % RELATIVE_COLORS) + round
    })
    const look = choices.find(choice => !taken.has(choice)) ?? favourite
    taken.add(look)
    looks.set(id, look)
  }
  return looks
}

/** Newer members have higher ids. */
const byAge = (one: string, other: string) =>
  one.length - other.length || (one < other ? -1 : one > other ? 1 : 0)

const numberOf = (id: string) =>
  /^\d{1,15}$/.test(id) ? Number(id) : [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)

export type FamilyLooks = {
  byId: ReadonlyMap<string, Look>
  byName: ReadonlyMap<string, Look | undefined>
}

const plain = (name = '') => name.trim().replace(/\s+/g, ' ').toLowerCase()

export function familyLooksOf(members: CustomerRelation[], customer: Person): FamilyLooks {
  const isOwn = ({ relationship }: CustomerRelation) => relationship === 'self'
  const relatives = members.filter(member => !isOwn(member)).map(({ id }) => String(id))
  const byId = giveLooks(relatives.sort(byAge))
  for (const { id } of members.filter(isOwn)) byId.set(String(id), 'self')
  // The customer's own id isn't the id of their entry in the family. A relative may have the same number.
  const ownId = String(customer.id ?? '')
  if (!byId.has(ownId)) byId.set(ownId, 'self')

  const byName = new Map<string, Look | undefined>([[plain(customer.name), 'self']])
  for (const { id, name } of members) {
    const look = byId.get(String(id))
    const key = plain(name)
    // If two members have the same name, the name alone doesn't say who is meant.
    byName.set(key, byName.has(key) && byName.get(key) !== look ? undefined : look)
  }
  byName.delete('')
  return { byId, byName }
}

/** undefined for somebody outside the family. */
export function lookIn({ byId, byName }: FamilyLooks, { id, relationship, name }: Person): Look | undefined {
  if (relationship === 'self') return 'self'
  return id ? byId.get(String(id)) : byName.get(plain(name))
}

/** Both lists hold the family, and either may come first. */
export const selectFamilyLooks = createSelector(
  [
    (state: RootState) => state.user.customer_relations,
    (state: RootState) => state.user.membersList.members,
    (state: RootState) => state.user.id,
    (state: RootState) => state.user.first_name,
    (state: RootState) => state.user.last_name,
  ],
  (relations = [], members = [], id, first, last) =>
    familyLooksOf([...members, ...relations], { id, name: [first, last].join(' ') }),
)

export function useLook(person: Person): Look | undefined {
  return lookIn(useAppSelector(selectFamilyLooks), person)
}
