import type { Read } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asFilledText,
  asItCame,
  asList,
  asNumber,
  asNumeric,
  asOneOf,
  asRecord,
  asText,
  orNull,
  required,
} from '@/core/readers'

/** Ids are only compared, never calculated with. The services send them as numbers or as texts. */
export const asId = asEither(asNumber, asFilledText)
export type RecordId = Read<typeof asId>

/** A number, which the services may also write as text. */
export const asAmount = asEither(asNumber, asText)

export const asCustomerRelation = asRecord({
  id: required(asId),
  name: asText,
  /** "self" is the customer's own entry. */
  relationship: asText,
  gender: asOneOf('m', 'f', 'o'),
  dob: orNull(asText),
  age: orNull(asAmount),
  mobile_number: orNull(asText),
  image: asText,
  /** Sent as true to remove the member. */
  is_deleted: asBoolean,
})
export type CustomerRelation = Read<typeof asCustomerRelation>

/** Members that the server takes for the same person. */
const asMergeGroup = asRecord({
  customer: asId,
  members: required(asList(asId)),
  match_algo_version: asItCame,
})
export type MergeGroup = Read<typeof asMergeGroup>

export const asMembersList = asRecord({
  members: asList(asCustomerRelation),
  member_groups: asList(asMergeGroup),
  member_groups_under_merge: asList(asRecord({ master_member: asId, merge_members: required(asList(asId)) })),
})
export type MembersList = Read<typeof asMembersList>

export const asSavedAddress = asRecord({
  id: required(asId),
  address: asText,
  autofill_location: asText,
  latitude: asNumber,
  longitude: asNumber,
  /** "home" or "other"; the metadata have the customer's own name for an "other" address. */
  label: asText,
  label_metadata: asText,
  landmark: asText,
  city: asText,
  pincode: asText,
  gmap_link: asText,
  is_deleted: asBoolean,
})
export type SavedAddress = Read<typeof asSavedAddress>

export const asActiveOrder = asRecord({
  id: required(asId),
  /** The order's token. */
  uuid: asText,
  status: required(asText),
  patient_information: asList(asRecord({ id: asId, is_kez_report: asBoolean })),
  collection_time: asList(asRecord({ confirmed_collection_time: asText })),
  completed_on: asText,
})
export type ActiveOrder = Read<typeof asActiveOrder>

const asOrderCounts = asRecord({ app_order_count: asNumeric })
export type OrderCounts = Read<typeof asOrderCounts>

const asCustomerDisease = asRecord({
  id: required(asId),
  disease: asText,
  /** true for the free text. The other diseases were picked from the list. */
  is_custom_note: asBoolean,
  is_deleted: asBoolean,
})
export type CustomerDisease = Read<typeof asCustomerDisease>

const HEALTH_FIELDS = {
  physique: orNull(asRecord({ height: asAmount, weight: asAmount, BMI: asAmount })),
  activity_level: orNull(asText),
  smoking_activity: orNull(asText),
  customer_diseases: asList(asCustomerDisease),
  medicine_allergies: orNull(asText),
  other_allergies: orNull(asText),
}

/** The fields of a person's health form. */
export const asHealthDetails = asRecord(HEALTH_FIELDS)
export type HealthDetails = Read<typeof asHealthDetails>

/** This record is merged into the known one. So a field that the customer can clear may be null. */
export const asCustomerProfile = asRecord({
  id: asId,
  user_id: asId,
  uuid: asText,
  has_onboarded: asBoolean,
  name: asText,
  first_name: asText,
  last_name: orNull(asText),
  dob: orNull(asText),
  age: orNull(asNumber),
  gender: orNull(asText),
  mobile_number: asText,
  email: orNull(asText),
  is_email_verified: asBoolean,
  photo_url: orNull(asText),
  customer_relations: asList(asCustomerRelation),
  customer_addresses: asList(asSavedAddress),
  order_count_data: asOrderCounts,
  ...HEALTH_FIELDS,
})
export type CustomerProfile = Read<typeof asCustomerProfile>
