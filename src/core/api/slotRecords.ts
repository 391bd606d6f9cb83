import { asId } from '@/core/api/customerRecords'
import type { Read, Reader } from '@/core/readers'
import {
  asBoolean,
  asFilledText,
  asItCame,
  asList,
  asMap,
  asNumber,
  asNumeric,
  asRecord,
  asText,
  asWholeList,
  required,
} from '@/core/readers'

/** A latitude or longitude; empty while the cart has no address. */
export type Degrees = number | ''

/** A slot as the scheduler offers it. Its time, in UTC, is its identity. */
export type SchedulerSlot = {
  slot_datetime: string
  is_morning_slot?: boolean
  is_afternoon_slot?: boolean
  is_evening_slot?: boolean
  available_tervos?: unknown[]
  /** If an order has several collections: the slots of the next one, by day. */
  next_available_slots?: SlotsByDay
  /** Added by the app: the same moment as an ISO text with its zone. */
  local_datetime?: string
}

/** The days are "YYYY-MM-DD". The inner keys have no meaning for us, but their order has. */
export type SlotsByDay = Record<string, Record<string, SchedulerSlot>>

const asSlotsByDay: Reader<SlotsByDay> = asMap(asMap(slot => asSchedulerSlot(slot)))

const asSchedulerSlot: Reader<SchedulerSlot> = asRecord({
  slot_datetime: required(asFilledText),
  is_morning_slot: asBoolean,
  is_afternoon_slot: asBoolean,
  is_evening_slot: asBoolean,
  available_tervos: asList(asItCame),
  next_available_slots: asSlotsByDay,
})

export const asDaySlotsResponse = asRecord({ result: asMap(asSchedulerSlot) })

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

/** An order needs all its slots. If one can't be read, locking them fails. */
export const asLockAnswer = asRecord({ result: required(asWholeList(asLockedSlot)) })
export type LockAnswer = Read<typeof asLockAnswer>

/** One entry for each collection, in their order. A slot may be held or only chosen, and null means none yet. */
export type SlotList = ((SchedulerSlot & Partial<LockedSlot>) | null | undefined)[]

export const chosenSlots = (list: SlotList = []) => list.flatMap(slot => slot ?? [])

/** One collection as the scheduler plans it. */
const asCollectionInfoEntry = asRecord({
  sequence: asNumber,
  slot_duration: asNumber,
  skills: asList(asText),
})
export type CollectionInfoEntry = Read<typeof asCollectionInfoEntry>

/** The samples that a patient of the cart gives in one collection. */
const asCollectionDetail = asRecord({
  sequence: required(asNumber),
  master_test_ids: asList(asId),
  master_package_ids: asList(asId),
  pre_requisites: asList(asRecord({ icon: asText, label: required(asText) })),
  needs_drop: asBoolean,
})
export type CollectionDetail = Read<typeof asCollectionDetail>

export const asMultipleSlotsResponse = asRecord({
  restructured: asSlotsByDay,
  cds_order_mapping: asList(asRecord({ identifier: asId, collection_details: asList(asCollectionDetail) })),
  cds_collections: asList(asCollectionInfoEntry),
  cds_collection_reason: asText,
  configuration: asRecord({
    collection_count: asNumeric,
    auto_select_slots: asBoolean,
    override_to_manual_collection: asBoolean,
  }),
})
export type MultipleSlotsResponse = Read<typeof asMultipleSlotsResponse>

const asInstantOffer = asRecord({
  book_now_slot: required(asSchedulerSlot),
  eta_in_minutes: required(asNumeric),
})
export type InstantOffer = Read<typeof asInstantOffer>

export const asInstantSlotResponse = asRecord({ book_now_data: asInstantOffer })

export type SlotLockRequest = {
  lat: Degrees
  long: Degrees
  timeslots: SlotList
  mobileNumber: string
  /** In the order of the slots. */
  collectionInfo?: (CollectionInfoEntry | undefined)[]
  isInstantSlot: boolean
}
