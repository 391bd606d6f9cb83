import { useState } from 'react'
import { isLocationServiceable } from '@/core/api/citiesApi'
import { UnservedPosition, type HubDetails } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import { updateLocationState } from '@/core/location/locationSlice'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { useAppDispatch } from '@/core/store/state'
import type { Position } from '@/platform/device/geolocation.types'

export const CheckLocationErrors = {
  WrongCity: 'Wrong city selected',
  UnServiceable: 'Location unserviceable',
  SelectAddress: 'Please select address',
  NetworkError: 'Network Error',
} as const

const NETWORK_FAILURE = 'Network request failed'

type CheckSource = 'map' | 'selection' | 'slotScreen'

export type Serviceability = { serviceable: boolean; source?: CheckSource }

export type CheckResult = Serviceability & {
  hubDetails?: HubDetails
  /** The check failed: the place may be served. */
  message?: typeof NETWORK_FAILURE
}

export const SERVED_ON_MAP: Serviceability = { serviceable: true, source: 'map' }

/** Asks whether samples are collected at a point, and brings the app to the city of the hub that does it. */
export function useCheckConfirmLocation() {
  const dispatch = useAppDispatch()
  const { currentLocation, isLocationLoading, showSelectedCityModal, setLocation } = useLocationInfo()
  const [runningChecks, setRunningChecks] = useState(0)
  const [hubDetails, setHubDetails] = useState<HubDetails | undefined>({})
  const [serviceable, updateServiceable] = useState(SERVED_ON_MAP)

  /** Never rejects. A check that is called off through `signal` shows nothing and keeps nothing. */
  async function getIsLocationServiceable(
    point: Partial<Position> | undefined,
    source?: CheckSource,
    signal?: AbortSignal,
  ): Promise<CheckResult> {
    if (!point?.latitude || !point.longitude) return { serviceable: false, source }
    const coordinates = { latitude: point.latitude, longitude: point.longitude }
    setRunningChecks(count => count + 1)
    if (source !== 'map') updateServiceable(SERVED_ON_MAP)
    const answer = await askForHub(coordinates, signal)
    setRunningChecks(count => count - 1)
    const result = { ...answer, source }
    if (signal?.aborted) return result

    if (answer.message) toastAlertMessage(CheckLocationErrors.NetworkError)
    else if (!answer.serviceable) dispatch(updateLocationState({ coordinates }))
    else {
      setHubDetails(answer.hubDetails)
      dispatch(updateLocationState({ hubDetails: answer.hubDetails, coordinates }))
    }
    return result
  }

  /**
   * Switches the app to the hub's city if that is another one, and returns whether it did. A switch removes the cart's
   * address if that is in another city. So put the new address into the cart first.
   */
  function getWrongCitySelected(hub?: HubDetails): boolean {
    if (!hub?.city_code || hub.city_code === currentLocation?.city_code) return false
    showSelectedCityModal(hub, setLocation)
    return true
  }

  return {
    loading: runningChecks > 0 || isLocationLoading,
    hubDetails,
    getIsLocationServiceable,
    getWrongCitySelected,
    serviceable,
    updateServiceable,
  }
}

export type LocationCheck = ReturnType<typeof useCheckConfirmLocation>

async function askForHub(point: Position, signal?: AbortSignal): Promise<CheckResult> {
  try {
    return { serviceable: true, hubDetails: await isLocationServiceable(point, true, signal) }
  } catch (error) {
    return { serviceable: false, ...(!(error instanceof UnservedPosition) && { message: NETWORK_FAILURE }) }
  }
}
