import type { Geolocation, Position, PositionOptions } from './geolocation.types'

const getBrowserPosition = ({ highAccuracy, timeoutMs, maximumAgeMs }: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: highAccuracy,
      timeout: timeoutMs,
      maximumAge: maximumAgeMs,
    }),
  )

let lastFix: Position | undefined
const followers = new Set<(position: Position) => void>()

/** Tells the follower the app's last position and each later one. It never asks the browser for a position. */
export function followFixes(follower: (position: Position) => void): () => void {
  if (lastFix) follower(lastFix)
  followers.add(follower)
  return () => void followers.delete(follower)
}

export const geolocation: Geolocation = {
  async getPosition(options) {
    const { latitude, longitude } = (await getBrowserPosition(options)).coords
    lastFix = { latitude, longitude }
    for (const follower of followers) follower(lastFix)
    return { latitude, longitude }
  },
}
