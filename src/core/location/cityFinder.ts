import type { Store } from '@reduxjs/toolkit'
import { getAllCities, isLocationServiceable } from '@/core/api/citiesApi'
import { keepTrying } from '@/core/http/keepTrying'
import { askForLocation, askForNotifications } from '@/core/location/askForPermissions'
import type { CityLists, CityRecord, HubDetails } from '@/core/location/cities'
import { DEFAULT_LOCATION, UnservedPosition } from '@/core/location/cities'
import {
  chooseByAddress,
  chooseByHand,
  chooseByHub,
  getParentCities,
  withMember,
} from '@/core/location/cityHelpers'
import type { InCity } from '@/core/location/LocationContext'
import { updateDevicePermissionStatus, updateLocationState } from '@/core/location/locationSlice'
import { createNewestRun } from '@/core/newestRun'
import { createObservable } from '@/core/observable'
import type { RootState } from '@/core/store/state'
import { geolocation } from '@/platform/device/geolocation'
import type { Position } from '@/platform/device/geolocation.types'

type FoundCity = CityLists & {
  currentLocation?: CityRecord
  isLoading: boolean
  error: string
  /** Shows the notice that the phone is outside every served city. The customer sees it only once. */
  isNoticeVisible: boolean
}

/** A run of the search by position, with what the phone remembered when it began. */
type Search = { hubDetails?: HubDetails; coordinates?: Position; signal: AbortSignal }

const ONE_FIX = { highAccuracy: true, timeoutMs: 6_000, maximumAgeMs: 10_000 }

const isPlace = (position?: Position): position is Position =>
  Boolean(position?.latitude && position.longitude)

/** If only one city is stored, don't rely on the list: a failed start may have left it. */
const isList = (cities?: CityRecord[]): cities is CityRecord[] => cities !== undefined && cities.length > 1

const messageOf = (error: unknown): string => (error instanceof Error ? error.message : '')

type Options = {
  store: Pick<Store<RootState>, 'getState' | 'dispatch'>
  /** Updates everything that depends on the city. */
  onCityChange(cityCode: string): void
}

/** Decides in which of the company's cities the app works. */
export function createCityFinder({ store: { getState, dispatch }, onCityChange }: Options) {
  const found = createObservable<FoundCity>({
    cities: [],
    parentCities: [],
    isLoading: true,
    error: '',
    isNoticeVisible: false,
  })
  function update(change: Partial<FoundCity>) {
    const before = found.current()
    const isNew = (Object.keys(change) as (keyof FoundCity)[]).some(key => change[key] !== before[key])
    if (isNew) found.set({ ...before, ...change })
  }

  // Cities

  let citiesUnderWay: Promise<CityLists> | undefined

  const loadCities = () =>
    (citiesUnderWay ??= takeCities().finally(() => {
      citiesUnderWay = undefined
    }))

  async function takeCities(): Promise<CityLists> {
    const { cities: known = [] } = await getAllCities()
    const cities = known.filter(city => city.live)
    if (cities.length === 0) throw new Error('The list of cities is missing.')
    const current = cities.find(city => city.city_code === found.current().currentLocation?.city_code)
    const groups = getParentCities(cities)
    const parentCities = current ? withMember(groups, current) : groups
    update({ cities, parentCities })
    dispatch(updateLocationState({ allCities: cities, allParentCities: parentCities }))
    return { cities, parentCities }
  }

  /** The stored lists, or else the server's. undefined if there are neither. */
  async function getCityLists(): Promise<CityLists | undefined> {
    const stored = takeStoredCities()
    if (stored) return stored
    try {
      return await loadCities()
    } catch (error) {
      applyCurrentLocation(presentCity())
      update({ cities: [DEFAULT_LOCATION], error: messageOf(error) })
      return undefined
    }
  }

  function takeStoredCities(): CityLists | undefined {
    const { allCities: cities, allParentCities: parentCities } = getState().location
    if (isList(cities)) update({ cities })
    if (isList(parentCities)) update({ parentCities })
    return isList(cities) && isList(parentCities) ? { cities, parentCities } : undefined
  }

  /** Call this where you need the lists, not before a wait: a newer list may have replaced the old one meanwhile. */
  function newestLists(): CityLists {
    const { allCities: cities = [], allParentCities: parentCities = [] } = getState().location
    return { cities, parentCities }
  }

  /** undefined without a list. */
  const isClosed = ({ city_code }: CityRecord) =>
    getState().location.allCities?.every(city => city.city_code !== city_code)

  // The current city

  function applyCurrentLocation(city: CityRecord) {
    dispatch(updateLocationState({ currentLocation: city }))
    update({ currentLocation: { ...city }, isLoading: false })
    refreshOnChange()
  }

  function presentCity() {
    const { currentLocation } = found.current()
    return currentLocation && !isClosed(currentLocation) ? currentLocation : DEFAULT_LOCATION
  }

  let refreshed: CityRecord | undefined

  function refreshOnChange() {
    const { currentLocation } = found.current()
    if (currentLocation && currentLocation.city_code !== refreshed?.city_code)
      refreshSearchData(currentLocation)
  }

  function refreshSearchData(city: CityRecord) {
    refreshed = city
    update({ isLoading: true })
    onCityChange(city.city_code)
    requestAnimationFrame(() => {
      const isOvertaken = refreshed !== city
      if (isOvertaken) return
      dispatch(updateLocationState({ currentLocation: city }))
      update({ isLoading: false })
    })
  }

  // The search by position

  /** When this run has ended, a search that is still going on no longer changes the city. */
  const newestSearch = createNewestRun()
  /** The phone's position was known before the list of cities was there. */
  let isCityGuessed = false

  function beginSearch(): Search {
    const { hubDetails, coordinates } = getState().location
    return { hubDetails, coordinates, signal: newestSearch.begin() }
  }

  /**
   * The stored lists are used at once, and stay in use if they can't be renewed. Without any list there is no city to
   * choose.
   */
  async function renewCities(): Promise<boolean> {
    if (takeStoredCities()) {
      await loadCities().then(leaveClosedCity, error => update({ error: messageOf(error) }))
      return true
    }
    const isListed = Boolean(await getCityLists())
    if (isListed && isCityGuessed) await locateDevice(beginSearch())
    return isListed
  }

  /** The present city comes from the stored list. The new list may lack it. */
  async function leaveClosedCity() {
    const { currentLocation } = found.current()
    if (currentLocation && isClosed(currentLocation)) await locateDevice(beginSearch())
  }

  async function checkPermissions() {
    const search = beginSearch()
    update({ isLoading: true })
    try {
      await askForLocation(dispatch)
    } catch {
      return applyCurrentLocation(presentCity())
    }
    void askForNotifications()
    await locateDevice(search)
  }

  async function locateDevice(search: Search) {
    if (!search.signal.aborted) update({ isLoading: true })
    const remembered = isPlace(search.coordinates) ? resolveLocation(search, search.coordinates) : undefined
    const position = await geolocation.getPosition(ONE_FIX).catch(() => undefined)
    // A remembered place, such as a saved address, may be elsewhere. So nothing is told before the phone is located.
    const wasUnserved = await remembered
    const isUnserved = position || !remembered ? await resolveLocation(search, position) : wasUnserved
    if (!search.signal.aborted)
      update({ isNoticeVisible: isUnserved === true && !getState().location.isLocationDialogShown })
    if (!position && remembered) return
    dispatch(updateDevicePermissionStatus(Boolean(position)))
  }

  /** Resolves to true if the position is known to lie outside every served city. */
  async function resolveLocation(search: Search, position?: Position): Promise<boolean | undefined> {
    const hasLists = Boolean(await getCityLists())
    if (search.signal.aborted) return
    isCityGuessed = !hasLists
    if (!position) {
      applyCurrentLocation(presentCity())
      return
    }
    const { hubDetails, coordinates } = search
    if (hasLists && isPlace(coordinates) && applyServiceableHub(coordinates, hubDetails)) return
    try {
      const hub = await isLocationServiceable(position, true)
      if (!hub?.city_code) throw new Error('The answer names no hub.')
      // The hub's city may be newer than the stored list.
      if (!chooseByHub(newestLists(), hub.city_code)) await citiesUnderWay?.catch(() => undefined)
      if (search.signal.aborted) return
      if (!hasLists) throw new Error('Unserviceable Region')
      if (!applyServiceableHub(position, hub)) throw new UnservedPosition('Unserviceable Region')
    } catch (error) {
      if (search.signal.aborted) return
      dispatch(updateLocationState({ coordinates: position }))
      applyCurrentLocation(presentCity())
      update({ error: messageOf(error) })
      return error instanceof UnservedPosition
    }
  }

  /** Returns whether the hub lies in a served city. */
  function applyServiceableHub(coordinates: Position, hubDetails?: HubDetails): boolean {
    const choice = chooseByHub(newestLists(), hubDetails?.city_code)
    if (!choice) return false
    const { currentLocation, parentCities } = choice
    const { latitude, longitude } = coordinates
    dispatch(
      updateLocationState({
        allParentCities: parentCities,
        hubDetails,
        coordinates: { latitude, longitude },
      }),
    )
    update({ parentCities, error: '' })
    applyCurrentLocation(currentLocation)
    return true
  }

  // Switches

  function setLocation(picked: CityRecord) {
    const { parentCities } = found.current()
    const city = chooseByHand({ cities: getState().location.allCities ?? [], parentCities }, picked)
    if (!city) return update({ isLoading: false })
    newestSearch.end()
    update({ currentLocation: city })
    refreshSearchData(city)
  }

  function showSelectedCityModal({ city_code }: InCity, onSwitched?: (city: CityRecord) => void) {
    const choice = chooseByAddress(found.current(), city_code)
    if (!choice) return applyCurrentLocation(presentCity())
    newestSearch.end()
    const { currentLocation, parentCities } = choice
    dispatch(updateLocationState({ currentLocation, allParentCities: parentCities }))
    update({ currentLocation: { ...currentLocation }, parentCities, isLoading: false })
    onSwitched?.(currentLocation)
    refreshOnChange()
  }

  return {
    found,
    /** Gives back the function that stops it. */
    start: () => keepTrying(renewCities),
    checkPermissions: () => void checkPermissions(),
    refreshSearchData,
    setLocation,
    showSelectedCityModal,
    closeNotice() {
      dispatch(updateLocationState({ isLocationDialogShown: true }))
      update({ isNoticeVisible: false })
    },
  }
}
