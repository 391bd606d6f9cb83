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
export type LockedSlot = {
  slot_id: number | string
  token: string
  hub_details?: Record<string, unknown>
  slot_datetime: string
  is_afternoon_slot?: boolean
  is_evening_slot?: boolean
}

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
  /** One for each collection, in their order, as are the collections' own data. */
  timeslots: Pick<SchedulerSlot, 'slot_datetime'>[]
  mobileNumber: string
  collectionInfo?: CollectionInfo[]
  isInstantSlot: boolean
}
