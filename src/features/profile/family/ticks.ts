import type { RecordId } from '@/core/api/customerRecords'

/** The ids of ticked members, in the order of the ticks. */
type Ticks = RecordId[]

export const toggled = (ticks: Ticks, id: RecordId): Ticks =>
  ticks.includes(id) ? ticks.filter(each => each !== id) : [...ticks, id]

/** A member may have been merged or deleted since the customer ticked them. Such a tick counts for nothing. */
export const ticksAmong = (listed: { id: RecordId }[], ticks: Ticks): Ticks =>
  ticks.filter(id => listed.some(member => member.id === id))
