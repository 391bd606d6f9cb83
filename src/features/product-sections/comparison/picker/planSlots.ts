import type { RecordId } from '@/core/api/customerRecords'
import {
  findPlan,
  type CheckupComparisonDocument,
} from '@/features/product-sections/comparison/comparisonPlans'

export const OPTION_UNSELECTED = 'OPTION_UNSELECTED'

export type SlotIndex = 0 | 1

export type PlanSlots = {
  /** Each slot holds a package id or `OPTION_UNSELECTED`. */
  selectedCheckupIds: readonly [string, string]
  /** The slot that the next pressed plan fills. */
  indexToAssign: SlotIndex
}

/** If an id isn't a plan of this city, its slot stays empty. */
export function openingSlots(comparison: CheckupComparisonDocument, wanted: readonly RecordId[]): PlanSlots {
  const slot = (index: SlotIndex) => findPlan(comparison, wanted[index])?.velzinId ?? OPTION_UNSELECTED
  return { selectedCheckupIds: [slot(0), slot(1)], indexToAssign: slot(0) === OPTION_UNSELECTED ? 0 : 1 }
}

export function withPlan(
  { selectedCheckupIds: [first, second], indexToAssign }: PlanSlots,
  id: string,
): PlanSlots {
  return { selectedCheckupIds: indexToAssign === 0 ? [id, second] : [first, id], indexToAssign: 1 }
}
