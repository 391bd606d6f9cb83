import type { HealthFile, HealthForm, Upload } from '../health/healthFile'
import type { Address } from './address'
import { indianDate } from './indianTime'

type Gender = 'm' | 'f' | 'o'

export const RELATIONSHIPS = [
  'self',
  'spouse',
  'child',
  'parent',
  'grandparent',
  'sibling',
  'others',
] as const

export type Member = {
  id: number
  name: string
  relationship: (typeof RELATIONSHIPS)[number]
  gender: Gender | null
  dob: string | null
  mobile_number: string | null
  /** The record is older than the field for the age. */
  isOld?: boolean
}

type Doctor = {
  id: number
  name: string
  mobile_number: string
  /** For a doctor who is a partner: the id in the directory. */
  partnerId?: number
  clinicName?: string
  clinicAddress?: string
  /** Has sent an order for this customer. */
  autoTagDoctor?: boolean
}

/** The fields of a customer that the app may change; their names are those of the wire. */
export type Profile = {
  first_name: string
  last_name: string
  email: string
  is_email_verified: boolean
  has_unsubscribed_to_emails: boolean
  gender: 'male' | 'female' | 'other' | null
  dob: string | null
} & HealthForm

export type Customer = {
  id: number
  mobileNumber: string
  hasOnboarded: boolean
  appOrderCount: number
  profile: Profile
  photo?: Upload
  members: Member[]
  /** Members that look like the same person. */
  duplicates: { members: number[]; customer?: number; match_algo_version: string }[]
  merges: { master_member?: number; master_customer?: number; merge_members: number[]; endsAt: number }[]
  addresses: Address[]
  doctors: Doctor[]
  health: HealthFile
}

export const emptyProfile: Profile = {
  first_name: '',
  last_name: '',
  email: '',
  is_email_verified: false,
  has_unsubscribed_to_emails: false,
  gender: null,
  dob: null,
  physique: null,
  activity_level: null,
  smoking_activity: null,
  medicine_allergies: null,
  other_allergies: null,
}

export const aCustomer = (fields: Pick<Customer, 'id' | 'mobileNumber'> & Partial<Customer>): Customer => ({
  hasOnboarded: false,
  appOrderCount: 0,
  profile: emptyProfile,
  members: [],
  duplicates: [],
  merges: [],
  addresses: [],
  doctors: [],
  health: { records: [], laboratoryReports: {}, forms: {}, diseases: [], accounts: {}, bookmarks: {} },
  ...fields,
})

export function ageAt(now: number, dob: string | null): number | null {
  if (!dob) return null
  const today = indianDate(now)
  const years = Number(today.slice(0, 4)) - Number(dob.slice(0, 4))
  return today.slice(5) < dob.slice(5) ? years - 1 : years
}
