import type { OrderDetail } from '@/core/api/estimationRecords'

/** Tells the members of an order apart, also in an answer that doesn't name the cart's patients. */
export const memberKey = (member: OrderDetail) =>
  member.patientIdClient?.toString() ??
  [member.patientId, member.patientAge, member.patientGender, member.patientName].join('')
