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

export const DELHI_REGION = 'DEL'

/** One entry for each parent city, in order of first appearance, with the first member's code and id. */
export function getParentCities(cities: CityRecord[]): CityRecord[] {
  const firstMembers = cities.filter(
    (city, index) => cities.findIndex(other => other.parent_city === city.parent_city) === index,
  )
  return firstMembers.map(city => ({
    ...city,
    name: city.parent_city === DELHI_REGION ? 'Delhi - NCR' : city.name,
  }))
}

export const getUpdatedCities = (cities: CityRecord[], code: string, newCode: string): CityRecord[] =>
  cities.map(city => ({ ...city, city_code: city.city_code === code ? newCode : city.city_code }))
