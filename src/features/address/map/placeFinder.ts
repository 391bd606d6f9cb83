import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { isLocationIdentified } from '@/core/api/addressesApi'
import {
  updateDevicePermissionIosStatus,
  updateDevicePermissionStatus,
  updateLocationPermissionStatus,
} from '@/core/location/locationSlice'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { createNewestRun } from '@/core/newestRun'
import { createObservable } from '@/core/observable'
import { settings } from '@/core/settings'
import type { AppDispatch } from '@/core/store/state'
import type { AddressMapParams } from '@/features/address/addressRouteParams'
import { requestLocationPermission } from '@/features/address/locationAccess'
import type { GivenPlace, MapAddress, Origin } from '@/features/address/map/mapAddress'
import { getDefaultCordinates } from '@/features/address/map/mapCentres'
import type { PlaceDetails } from '@/features/address/places/placeRecords'
import { reverseGeocode } from '@/features/address/places/placesApi'
import {
  SERVED_ON_MAP,
  type CheckResult,
  type LocationCheck,
} from '@/features/address/useCheckConfirmLocation'
import { geolocation } from '@/platform/device/geolocation'
import type { Position } from '@/platform/device/geolocation.types'
import { system } from '@/platform/device/system'
import type { Region } from '@/platform/views/map/map.types'
import { isEmptyObject } from '@/ui/text/isEmptyObject'

export type FoundPlace = {
  address: MapAddress
  /** The pin has left `address`, or is about to. */
  loading: boolean
  addressIsVague: boolean
  /** The pin rests on a point that couldn't be named. `address` still belongs to an earlier point. */
  isPinUnnamed: boolean
  /** The last place that was named or picked. */
  mapDraggedLocation?: GivenPlace
  /** The place to which the map was last sent. */
  region: Region
}

const { width, height } = system.windowSize()
const SPANS = { latitudeDelta: 0.003, longitudeDelta: (0.003 * width) / height }
/** The phone's position may be some houses off, so the map shows more around it. */
const FIX_SPANS = { latitudeDelta: SPANS.longitudeDelta, longitudeDelta: SPANS.latitudeDelta }
const ONE_FIX = { highAccuracy: true, timeoutMs: 25_000, maximumAgeMs: 2_000 }

/** For this long a picked place keeps its name, whatever the map does. */
const HOLD_MS = 1_500

const FIRST_FIX: Origin = { isDefaultCoordinate: true, isUserLocation: true, isAutocompleted: false }
const BY_HAND: Origin = { isDefaultCoordinate: false, isAutocompleted: false }
const PICKED: Origin = { isDefaultCoordinate: false, isAutocompleted: true }

export const OPENING_REGION: Region = { ...getDefaultCordinates(), ...SPANS }

const OFFICE: MapAddress = {
  title: 'Velzin Labs',
  description: settings.OFFICE_ADDRESS,
  id: null,
  defaultLocation: true,
  ...getDefaultCordinates(),
}

type Options = Pick<LocationCheck, 'getIsLocationServiceable' | 'updateServiceable'> & {
  dispatch: AppDispatch
}

/** Keeps the place under the map's pin named and checked, while fixes, moves and picks overtake each other. */
export function createPlaceFinder({ dispatch, getIsLocationServiceable, updateServiceable }: Options) {
  const found = createObservable<FoundPlace>({
    address: OFFICE,
    loading: false,
    addressIsVague: false,
    isPinUnnamed: false,
    region: OPENING_REGION,
  })
  const update = (change: Partial<FoundPlace>) => found.set({ ...found.current(), ...change })

  /** The pin's place. */
  let target: Region & Origin = { ...OPENING_REGION, isDefaultCoordinate: true }
  let isTargetNamed = true
  const run = createNewestRun()
  /** The signal of the newest run. */
  let newest = run.begin()
  let hold: ReturnType<typeof setTimeout> | undefined
  /** A movement of the map during the hold. Its place is named when the hold ends. */
  let held: AbortSignal | undefined
  /** The search for the phone's position, while it lasts. */
  let locating: AbortSignal | undefined

  /** The customer has turned to another place, so answers about earlier ones no longer count. */
  function begin(loading = true): AbortSignal {
    newest = run.begin()
    if (loading !== found.current().loading) update({ loading })
    return newest
  }

  function sendMapTo(place: Partial<Region> & Origin) {
    target = { ...target, ...place }
    update({ region: target })
  }

  // Examining a point

  async function resolveRegionAddress(signal: AbortSignal) {
    const region = target
    const isHeld = hold !== undefined
    isTargetNamed = false
    if (isHeld) held = signal

    const result = await getIsLocationServiceable(region, 'map', signal)
    if (signal.aborted) return
    // The phone's position isn't a place that the customer has chosen.
    if (!result.serviceable && !region.isDefaultCoordinate) refuse(result, region)

    const place = await nameOf(region, signal)
    const addressIsVague = place && !isHeld && !signal.aborted ? await isVague(place) : false
    if (signal.aborted) return
    const name = place?.address_components?.[1]?.long_name
    if (place) update({ mapDraggedLocation: { ...place, name } })
    if (isHeld) return

    isTargetNamed = Boolean(place)
    const before = found.current().address
    const hasMoved = region.latitude !== before.latitude || region.longitude !== before.longitude
    if (!place) {
      update({ isPinUnnamed: hasMoved, loading: false })
      return toastAlertMessage("Couldn't update address")
    }
    const named = { title: name ?? '', description: place.formatted_address, defaultLocation: false }
    const address = { ...before, ...region, ...named, id: hasMoved ? undefined : before.id }
    update({ address, addressIsVague, isPinUnnamed: false, loading: false })
  }

  function refuse({ message }: CheckResult, userAddress: Region | MapAddress) {
    sendToAllButFirebase(EventNames.appLocationUnServiceable, { userAddress })
    // If the check has failed, nothing is known about the place.
    if (!message) updateServiceable({ serviceable: false, source: 'map' })
  }

  // The phone's position

  async function askForPermission(): Promise<boolean> {
    const answer = await requestLocationPermission()
    dispatch(updateDevicePermissionIosStatus(answer))
    return answer === 'granted'
  }

  async function fetchCurrentPosition() {
    const position = await geolocation.getPosition(ONE_FIX).catch(() => undefined)
    dispatch(updateDevicePermissionStatus(Boolean(position)))
    return position
  }

  async function requestCurrentLocation(origin = BY_HAND) {
    const signal = begin()
    locating = signal
    const isGranted = await askForPermission()
    dispatch(updateLocationPermissionStatus(isGranted))
    sendToAllButFirebase(
      isGranted ? EventNames.appLocationPermissionGiven : EventNames.appLocationPermissionNotGiven,
    )
    const position = isGranted ? await fetchCurrentPosition() : undefined
    if (signal.aborted) return
    locating = undefined
    if (position) sendMapTo({ ...position, ...FIX_SPANS, ...origin })
    // Without a position the pin stays, and its place may still need a name.
    if (position || !isTargetNamed) await resolveRegionAddress(signal)
    else update({ loading: false })
  }

  // Places that come with their names

  function startAt({ name = '', formatted_address, geometry }: GivenPlace) {
    const { lat: latitude, lng: longitude, id } = geometry?.location ?? {}
    if (!latitude || !longitude) return
    if (!formatted_address) return toastAlertMessage("Couldn't autofill location data")
    sendMapTo({ latitude, longitude, isAutocompleted: true })
    update({
      address: {
        title: name,
        description: formatted_address,
        latitude,
        longitude,
        id,
        defaultLocation: false,
      },
    })
  }

  async function locationFromSearch(details: PlaceDetails) {
    const signal = begin(false)
    updateServiceable(SERVED_ON_MAP)
    hold ??= setTimeout(endHold, HOLD_MS)
    const { name, formatted_address, geometry } = details
    const point = { latitude: geometry.location.lat, longitude: geometry.location.lng }
    isTargetNamed = true
    sendMapTo({ ...point, ...SPANS, ...PICKED })
    update({
      address: { title: name, description: formatted_address, ...point, ...PICKED },
      addressIsVague: false,
      isPinUnnamed: false,
      mapDraggedLocation: { name, formatted_address, geometry },
    })
    const addressIsVague = await isVague(details)
    if (!signal.aborted) update({ addressIsVague })
  }

  function endHold() {
    hold = undefined
    if (held === newest) void resolveRegionAddress(begin())
  }

  return {
    found,
    getInitialLocation({ address, currentLocation }: AddressMapParams = {}) {
      if (currentLocation) return void requestCurrentLocation()
      if (!address || isEmptyObject(address)) return void requestCurrentLocation(FIRST_FIX)
      startAt(address)
      void askForPermission()
    },
    onLocateMePress() {
      sendToAllButFirebase(EventNames.addressMapScreenLocateMeCtaClicked)
      void requestCurrentLocation()
    },
    locationFromSearch: (details: PlaceDetails) => void locationFromSearch(details),
    handleGestureStart: () => void begin(),
    handleRegionChangeComplete(region: Region, { isGesture }: { isGesture: boolean }) {
      if (!isGesture) return
      target = { ...target, ...region, ...BY_HAND }
      // The locate button was pressed while the map was still moving, and wins.
      if (locating === newest) isTargetNamed = false
      else void resolveRegionAddress(begin())
    },
    nameAgain: () => void resolveRegionAddress(begin()),
    /** Checks the named place once more. Resolves to undefined unless the place is served and still under the pin. */
    async confirm() {
      const { address } = found.current()
      const signal = newest
      const result = await getIsLocationServiceable(address, undefined, signal)
      if (signal.aborted) return undefined
      if (result.serviceable) return { address, hubDetails: result.hubDetails }
      refuse(result, address)
      return undefined
    },
    close() {
      run.end()
      clearTimeout(hold)
    },
  }
}

/** A single lost answer doesn't mean that the point has no address. */
const nameOf = (point: Position, signal: AbortSignal) =>
  reverseGeocode(point, signal)
    .catch(() => (signal.aborted ? undefined : reverseGeocode(point, signal)))
    .catch(() => undefined)

async function isVague(place: { formatted_address: string }): Promise<boolean> {
  const verdict = await isLocationIdentified(place.formatted_address, place)
  return verdict?.address_is_vague === true
}
