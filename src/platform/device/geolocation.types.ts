export type Position = { latitude: number; longitude: number }

export type PositionOptions = {
  highAccuracy: boolean
  timeoutMs: number
  /** A position that the phone already holds is good enough up to this age. */
  maximumAgeMs: number
}

/** Rejects when the permission is missing, location is switched off or time runs out. */
export type Geolocation = { getPosition(options: PositionOptions): Promise<Position> }
