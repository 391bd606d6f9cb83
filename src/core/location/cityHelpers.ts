import type { CityLists, CityRecord } from '@/core/location/cities'

const DELHI_REGION = 'DEL'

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

/** The city in which the app works, and the parent entries after the choice. */
type Choice = { currentLocation: CityRecord; parentCities: CityRecord[] }

const findCity = (cities: CityRecord[], code?: string | null) =>
  cities.find(city => city.city_code.toLowerCase() === code?.toLowerCase())

const findGroup = (parentCities: CityRecord[], { parent_city }: CityRecord) =>
  parentCities.find(group => group.parent_city === parent_city)

/** The city that a hub serves. A city of the Delhi region is shown under the region's name. */
export function chooseByHub({ cities, parentCities }: CityLists, hubCode?: string): Choice | undefined {
  const city = findCity(cities, hubCode)
  if (!city) return undefined
  if (city.parent_city !== DELHI_REGION) return { currentLocation: city, parentCities }
  const groups = withMember(parentCities, city)
  const currentLocation = findGroup(groups, city)
  return currentLocation && { currentLocation, parentCities: groups }
}

/** The parent entries, with a member city's code in the entry of its group. */
export function withMember(parentCities: CityRecord[], city: CityRecord): CityRecord[] {
  const group = findGroup(parentCities, city)
  return group ? getUpdatedCities(parentCities, group.city_code, city.city_code) : parentCities
}

/** The group of an address's city, with that city's code and id. */
export function chooseByAddress(lists: CityLists, cityCode?: string | null): Choice | undefined {
  const city = findCity(lists.cities, cityCode)
  if (!city) return undefined
  const { id, city_code, parent_city } = city
  const parentCities = lists.parentCities.map(group =>
    group.parent_city === parent_city ? { ...group, id, city_code } : { ...group },
  )
  const currentLocation = findGroup(parentCities, city)
  return currentLocation && { currentLocation, parentCities }
}

/** The group of a city that the customer picked. If the city is known, the group takes its code. */
export function chooseByHand(
  { cities, parentCities }: CityLists,
  picked: CityRecord,
): CityRecord | undefined {
  const group = findGroup(parentCities, picked)
  const isKnown = cities.some(city => city.city_code === picked.city_code)
  return group && isKnown ? { ...group, city_code: picked.city_code } : group
}
