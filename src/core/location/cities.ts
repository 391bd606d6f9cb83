import { asId } from '@/core/api/customerRecords'
import type { Read, Reader } from '@/core/readers'
import { asBoolean, asFilledText, asNumber, asRecord, asText, required } from '@/core/readers'

/** Gurugram uses the code of the whole Delhi region. The city of Delhi has another. */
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

export type CityRecord = {
  id?: number
  name: string
  /** Three letters, such as "BLR". */
  city_code: string
  /** The company serves this city. The app shows only such cities. */
  live: boolean
  /** The code of the city under which this one is grouped. */
  parent_city: string
}

/** The city the app works in while none can be found. */
export const DEFAULT_LOCATION: CityRecord = {
  id: 1,
  name: 'Bengaluru',
  city_code: DEFAULT_CITY_CODE,
  live: true,
  parent_city: DEFAULT_CITY_CODE,
}

const asListedCity = asRecord({
  id: asNumber,
  name: asFilledText,
  city_code: required(asFilledText),
  live: asBoolean,
  parent_city: asFilledText,
})

/** A city only needs its code. */
export const asCity: Reader<CityRecord> = value => {
  const city = asListedCity(value)
  return city && { name: city.city_code, parent_city: city.city_code, live: false, ...city }
}

/** The hub that serves a position, as the serviceability check answers. */
export const asHubDetails = asRecord({ city_code: asFilledText, id: asId, name: asText, city: asText })
export type HubDetails = Read<typeof asHubDetails>

/** Thrown if the company says that it doesn't come to a place. A failed question throws another error. */
export class UnservedPosition extends Error {}

export type CityLists = { cities: CityRecord[]; parentCities: CityRecord[] }
