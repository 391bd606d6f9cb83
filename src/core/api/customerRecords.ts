import type { GenderCode } from '@/core/appConstants'

/** Ids are compared, never counted with; the services send them as numbers or as text. */
export type RecordId = number | string

export type CustomerRelation = {
  id: RecordId
  name: string
  /** "self" is the customer's own entry. */
  relationship: string
  gender?: GenderCode
  dob?: string | null
  age?: number | string
  mobile_number?: string | null
  image?: string
  /** Sent to remove the member. */
  is_deleted?: boolean
}

/** Members that the server takes for one person. */
export type MergeGroup = { customer?: RecordId; members: RecordId[]; match_algo_version: unknown }

export type MembersList = {
  members?: CustomerRelation[]
  member_groups?: MergeGroup[]
  member_groups_under_merge?: { master_member: RecordId; merge_members: RecordId[] }[]
}

export type SavedAddress = {
  id: RecordId
  address?: string
  autofill_location?: string
  latitude?: number
  longitude?: number
  /** "home" or "other"; the customer's own name for the latter is in the metadata. */
  label?: string
  label_metadata?: string
  landmark?: string
  city?: string
  pincode?: string
  gmap_link?: string
  is_deleted?: boolean
}

export type ActiveOrder = {
  id: string
  uuid: string
  status: string
  patient_information?: { id: string; is_kez_report?: boolean }[]
  collection_time?: { confirmed_collection_time?: string }[]
  completed_on?: string
}

export type OrderCounts = { app_order_count?: number }

export type CustomerDisease = { id: RecordId; is_custom_note?: boolean; is_deleted?: boolean }

export type CustomerProfile = {
  id: RecordId
  user_id: RecordId
  has_onboarded: boolean
  first_name: string
  last_name: string
  dob: string
  age: number
  gender: string
  mobile_number: string
  email: string
  is_email_verified: boolean
  photo_url: string
  customer_relations: CustomerRelation[]
  customer_addresses: SavedAddress[]
  order_count_data: OrderCounts
  physique: { height?: number | string; weight?: number | string; BMI?: number | string }
  activity_level: string
  smoking_activity: string
  customer_diseases: CustomerDisease[]
  medicine_allergies: string | null
  other_allergies: string | null
}
