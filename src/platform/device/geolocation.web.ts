import type { Geolocation, PositionOptions } from './geolocation.types'

const getBrowserPosition = ({ highAccuracy, timeoutMs, maximumAgeMs }: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: highAccuracy,
      timeout: timeoutMs,
      maximumAge: maximumAgeMs,
    }),
  )

export const geolocation: Geolocation = {
  async getPosition(options) {
    const { latitude, longitude } = (await getBrowserPosition(options)).coords
    return { latitude, longitude }
  },
}
