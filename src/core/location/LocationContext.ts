import { createContext, useContext } from 'react'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import type { CityRecord } from '@/core/location/cities'

/** Anything that lies in a city: a hub, an address, a city record. */
export type InCity = { city_code?: string | null }

type LocationInfo = {
  /** Missing until a city is known. */
  currentLocation?: Partial<CityRecord>
  cities: CityRecord[]
  /** One entry for each parent city. City selectors list these. */
  parentCities: CityRecord[]
  isLocationLoading: boolean
  errorInLoading: string | false
  /** Shows the notice that the company doesn't come to the phone's place. */
  isNoticeVisible: boolean
  closeNotice(): void
  /** Switches to a city that the customer chose. */
  setLocation(city: CityRecord): void
  /** Switches to the city of an address. `onSwitched` is not called when no served city has its code. */
  showSelectedCityModal(address: InCity, onSwitched?: (city: CityRecord) => void): void
  handleWrongCityChange(city: CityRecord): void
  /** Re-prices the cart and reloads the first search results for a city. */
  refreshSearchData(city: CityRecord): void
  checkPermissions(): void
}

const doNothing = () => {}

export const LocationContext = createContext<LocationInfo>({
  currentLocation: { city_code: DEFAULT_CITY_CODE },
  cities: [],
  parentCities: [],
  isLocationLoading: false,
  errorInLoading: false,
  isNoticeVisible: false,
  closeNotice: doNothing,
  setLocation: doNothing,
  showSelectedCityModal: doNothing,
  handleWrongCityChange: doNothing,
  refreshSearchData: doNothing,
  checkPermissions: doNothing,
})

export const useLocationInfo = () => useContext(LocationContext)
