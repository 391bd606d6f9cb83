import type { RecordId } from '@/core/api/customerRecords'
import type { Position } from '@/platform/device/geolocation.types'

/** How the map came to a place. */
export type Origin = {
  /** The opening point, or the first fix of the phone's position. */
  isDefaultCoordinate?: boolean
  isUserLocation?: boolean
  /** Picked in the search, or given to the screen. */
  isAutocompleted?: boolean
}

/** The place under the pin. */
export type MapAddress = Position &
  Origin & {
    title?: string
    /** The whole address line. */
    description?: string
    id?: RecordId | null
    /** Nothing has been found yet: this is the company's office. */
    defaultLocation?: boolean
    latitudeDelta?: number
    longitudeDelta?: number
  }

export type ConfirmedAddress = MapAddress & { address?: string; autofill_location?: string }

/** A place in the words of the map service. */
export type GivenPlace = {
  name?: string
  formatted_address?: string
  geometry?: { location?: { lat?: number; lng?: number; id?: RecordId } }
}
