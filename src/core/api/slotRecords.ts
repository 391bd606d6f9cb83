import { asId } from '@/core/api/customerRecords'
import type { Read } from '@/core/readers'
import { asBoolean, asFilledText, asItCame, asRecord, asWholeList, required } from '@/core/readers'

/** A slot as the scheduler offers it. Its time, in UTC, is its identity. */
export type SchedulerSlot = {
  slot_datetime: string
  is_morning_slot?: boolean
  is_afternoon_slot?: boolean
  is_evening_slot?: boolean
  available_tervos?: unknown[]
  /** For an order of several collections: by day, the slots of the next one. */
  next_available_slots?: Record<string, Record<string, SchedulerSlot>>
}

/** A slot held for the cart. The scheduler's other fields are kept and sent back with it. */
const asLockedSlot = asRecord({
  slot_id: required(asId),
  token: required(asFilledText),
  hub_details: asItCame,
  slot_datetime: required(asFilledText),
  is_afternoon_slot: asBoolean,
  is_evening_slot: asBoolean,
})
export type LockedSlot = Read<typeof asLockedSlot>

/** An order needs all its slots, so one that can't be read fails the lock. */
export const asLockAnswer = asRecord({ result: required(asWholeList(asLockedSlot)) })
export type LockAnswer = Read<typeof asLockAnswer>

/** One entry for each collection, in their order: a slot that is held or only chosen, or none yet. */
export type SlotList = ((SchedulerSlot & Partial<LockedSlot>) | null | undefined)[]

export const chosenSlots = (list: SlotList = []) => list.flatMap(slot => slot ?? [])

/** One collection as the scheduler plans it. */
export type CollectionInfo = { sequence?: number; slot_duration?: number; skills?: string[] }

/** What a patient of the cart gives in one collection. */
export type CollectionDetail = {
  sequence: number
  master_test_ids?: (number | string)[]
  master_package_ids?: (number | string)[]
  pre_requisites?: { icon: string; label: string }[]
  needs_drop?: boolean
}

export type MultipleSlotsResponse = {
  restructured?: Record<string, Record<string, SchedulerSlot>>
  cds_order_mapping?: { identifier?: string; collection_details: CollectionDetail[] }[]
  cds_collections?: CollectionInfo[]
  cds_collection_reason?: string
  configuration?: {
    collection_count: number
    auto_select_slots?: boolean
    override_to_manual_collection?: boolean
  }
}

export type InstantSlot = { book_now_slot: SchedulerSlot; eta_in_minutes: number }

export type SlotLockRequest = {
  lat: number
  long: number
  timeslots: SlotList
  mobileNumber: string
  /** In the order of the slots. */
  collectionInfo?: (CollectionInfo | undefined)[]
  isInstantSlot: boolean
}
