import { settings } from '@/core/settings'

export type GenderCode = 'm' | 'f' | 'o'
export type Gender = 'male' | 'female' | 'other'
export type Option<Value extends string = string> = { label: string; value: Value }

/** From the letter that a family member's record holds to the option shown. */
export const GENDER_MAP = {
  m: { label: 'Male', value: 'male' },
  f: { label: 'Female', value: 'female' },
  o: { label: 'Other', value: 'other' },
} as const satisfies Record<GenderCode, Option<Gender>>

export const genderShortForm: Record<Gender, GenderCode> = { male: 'm', female: 'f', other: 'o' }

export const genderOptions: Option<Gender>[] = [GENDER_MAP.m, GENDER_MAP.f, GENDER_MAP.o]

export const relationshipOptions: Option[] = [
  { value: 'spouse', label: 'Spouse' },
  { value: 'child', label: 'Child' },
  { value: 'parent', label: 'Parent' },
  { value: 'grandparent', label: 'Grandparent' },
  { value: 'sibling', label: 'Sibling' },
  { value: 'others', label: 'Others' },
]

/** Gurugram's code is also that of the whole Delhi region, whose own city has another. */
export const CITY_CODES = {
  BANGALORE: 'BLR',
  MUMBAI: 'MUM',
  DELHI_NCR: 'NDM',
  HYDERABAD: 'HYD',
  NOIDA: 'NOA',
  GURUGRAM: 'DEL',
  FARIDABAD: 'FBD',
} as const

/** Stands in wherever no city is known. */
export const DEFAULT_CITY_CODE = CITY_CODES.BANGALORE

const BENGALURU = { latitude: 12.9715987, longitude: 77.5945627 }
const GURUGRAM = { latitude: 28.4595, longitude: 77.0266 }
const NOIDA = { latitude: 28.5354, longitude: 77.391 }

const MAP_CENTRES: Partial<Record<string, typeof BENGALURU>> = {
  gurugram: GURUGRAM,
  gurgaon: GURUGRAM,
  noida: NOIDA,
}

/** Where the map opens when there is no position. */
export const getDefaultCordinates = (city?: { name?: string } | null): typeof BENGALURU =>
  MAP_CENTRES[city?.name?.toLowerCase() ?? ''] ?? BENGALURU

export const SELECT_ADDRESS = 'Select Address'
export const ADD_ADDRESS = 'Add Address'
export const SELECT_SLOT = 'Select Slot'
export const REVIEW_ORDER = 'Review Order'

/** The support chat's number: country code and ten digits, without "+". */
export const velzinWANumber = settings.SUPPORT_CHAT_NUMBER
