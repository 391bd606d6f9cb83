import type { SavedAddress } from '@/core/api/customerRecords'
import type { SlotList } from '@/core/api/slotRecords'

// The customer's choices on the way from the cart to the order.

/** An address with the code of the city whose hub serves it; empty while none is chosen. */
export type CartAddress = Partial<SavedAddress> & { cityCode?: string }

/** The prescribing doctor. The id 0 means that there is none. -1 or no id means that the customer hasn't answered. */
export type DoctorDetails = {
  id?: number | string
  name?: string
  phoneNumber?: string | null
  threadId?: null
  /** Taken from the phone's contacts. */
  isAutoCompleted?: boolean
  clinicName?: string | null
  clinicAddress?: string | null
  /** Of a doctor in the company's directory. */
  partnerId?: number | string | null
  /** Has sent the company an order for this customer. */
  autoTagDoctor?: boolean
  userSelected?: boolean
}

/** The members' totals, which the slot screen shows again. */
export type CartEstimationDetails = {
  totalMembersStrikeOffPrice?: number
  totalMembersPrice?: number
  noOfMembersText?: string
  /** The total of the members' items when these figures were noted. */
  cartPrice?: number
}

/** One day of a collection's strip. */
export type SelectableDay = {
  /** "Friday", "JAN", "05" */
  label: { day: string; month: string; date: string }
  /** "YYYY-MM-DD", as the scheduler names it. */
  value: string
}

/** The last choice that was to be held. For the same address, the slot screen opens with it. */
export type CachedSlotDetails = {
  dateIndex?: number
  selectedSlots?: SlotList
  selectableDays?: SelectableDay[][]
  addressId?: SavedAddress['id']
  isInstantSlot?: boolean
  /** When the scheduler stops holding the slots, by the phone's clock; missing if it refused to. */
  heldUntil?: number
}

/** The facts about the slot step that the order summary needs. */
export type CollectionMeta = {
  isOverRideToManualCollection?: boolean
  isAutomaticSlotSelection?: boolean
  isNoSlotsAvailableForAllDays?: boolean
  noOfCollections?: number
  isMultipleCollectionEnabled?: boolean
}
