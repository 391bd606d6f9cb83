import type { PayloadAction } from '@reduxjs/toolkit'
import { createSlice } from '@reduxjs/toolkit'
import type { CityRecord, HubDetails } from '@/core/location/cities'
import { isRecord } from '@/core/plainObjects'
import { persistSlice } from '@/core/store/persistSlice'
import type { RootState } from '@/core/store/state'
import type { Position } from '@/platform/device/geolocation.types'

export type LocationState = {
  allCities?: CityRecord[]
  /** One entry for each parent city; it may carry the code of the member city in use. */
  allParentCities?: CityRecord[]
  currentLocation?: CityRecord
  hubDetails?: HubDetails
  /** The last position whose hub was asked for. */
  coordinates?: Position
  /** The notice about an unserved position has been closed once. */
  isLocationDialogShown?: boolean
  devicePermissionIsOn: boolean
  appPermissionIsOn: boolean
  /** The last refused permission answer; the address screens also keep theirs here. */
  locationStatusForIos: unknown
  locationPermission: '' | 'not-enabled'
}

declare module '@/core/store/state' {
  interface RootState {
    location: LocationState
  }
}

const initialState: LocationState = {
  devicePermissionIsOn: false,
  appPermissionIsOn: false,
  locationStatusForIos: '',
  locationPermission: '',
}

const locationSlice = createSlice({
  name: 'location',
  initialState,
  reducers: {
    updateLocationState(state, { payload }: PayloadAction<Partial<LocationState>>) {
      if (isRecord(payload)) Object.assign(state, payload)
    },
    updateLocationPermissionStatus(state, { payload: isOn }: PayloadAction<boolean>) {
      state.appPermissionIsOn = isOn
      if (!isOn) state.locationPermission = 'not-enabled'
    },
    updateDevicePermissionStatus(state, { payload: isOn }: PayloadAction<boolean>) {
      state.devicePermissionIsOn = isOn
      if (!isOn) state.locationPermission = 'not-enabled'
    },
    updateDevicePermissionIosStatus(state, { payload }: PayloadAction<unknown>) {
      state.locationStatusForIos = payload
    },
    /** The customer picked a city in the city selector. The cart drops its address, which lies in another city. */
    cityPicked() {},
  },
})

export const {
  updateLocationState,
  updateLocationPermissionStatus,
  updateDevicePermissionStatus,
  updateDevicePermissionIosStatus,
  cityPicked,
} = locationSlice.actions

export const locationReducer = persistSlice(locationSlice.reducer, {
  key: 'location',
  fields: ['allCities', 'allParentCities', 'hubDetails', 'coordinates', 'isLocationDialogShown'],
})

export const getCurrentLocation = (state: RootState) => state.location?.currentLocation
export const getHubDetails = (state: RootState) => state.location?.hubDetails

// The app doesn't use these four at present.
export const getAllLocationCities = (state: RootState) => state.location?.allCities
export const getAllLocationParentCities = (state: RootState) => state.location?.allParentCities
export const getIsLocationDialogShown = (state: RootState) => state.location?.isLocationDialogShown
export const getCoordinates = (state: RootState) => state.location?.coordinates
