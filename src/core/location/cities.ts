export type CityRecord = {
  id: number
  name: string
  /** Three letters, such as "BLR". */
  city_code: string
  /** Served; the app shows live cities only. */
  live: boolean
  /** The code of the city under which this one is grouped. */
  parent_city: string
}

/** The company's word that it doesn't come to a place, unlike a failure to ask. */
export class UnservedPosition extends Error {}

export type CityLists = { cities: CityRecord[]; parentCities: CityRecord[] }
