import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { HealthRecord } from '@/core/api/health/healthRecords'
import { detailsLineOf } from '@/features/profile/family/memberDetails'

/** A possible owner of a record. A relative's value is their id. */
export type RecordOwner = { label: string; value: RecordId }

export const MYSELF: RecordOwner = { label: 'Myself', value: 'self' }

/** The owner of a record. Until the family has come, the record itself gives the name. */
export function recordOwnerOf(
  { customer_relation_id: id, owner_name }: Partial<HealthRecord>,
  relations: CustomerRelation[] = [],
): RecordOwner {
  const isOwn = !id || relations.some(member => member.id === id && member.relationship === 'self')
  if (isOwn) return MYSELF
  const relative = recordOwnersOf(relations).find(({ value }) => value === id)
  return relative ?? { label: owner_name ?? '', value: id }
}

/** The customer comes first. Relatives with the same name get a line of details to tell them apart. */
export function recordOwnersOf(relations: CustomerRelation[] = []): RecordOwner[] {
  const relatives = relations.filter(({ relationship }) => relationship !== 'self')
  const isNamesake = (member: CustomerRelation) =>
    relatives.some(({ id, name }) => id !== member.id && name === member.name)
  return [
    MYSELF,
    ...relatives.map(member => {
      const { id, name = '' } = member
      const details = isNamesake(member) && detailsLineOf(member)
      return { label: details ? `${name} (${details})` : name, value: id }
    }),
  ]
}
