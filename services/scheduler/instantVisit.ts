import { distanceKm, findHub, type Position } from '../data/cities'

const MINUTE_MS = 60 * 1000
const MINUTES_TO_SET_OUT = 12
const MINUTES_A_KM = 4

/**
 * The time at which a medic would arrive who is called now. Only Bengaluru's hubs keep people on call, unless they are
 * full.
 */
export function instantOffer(place: Position, now: number) {
  const hub = findHub(place)
  if (hub?.city_code !== 'BLR' || hub.fullDays) return undefined
  const minutes = Math.round((MINUTES_TO_SET_OUT + MINUTES_A_KM * distanceKm(place, hub)) * 10) / 10
  return { minutes, startsAt: Math.round(now / MINUTE_MS + minutes) * MINUTE_MS }
}

/** An offer that was made earlier holds until its time has come. */
export function isInstantOfferOpen(place: Position, startsAt: number, now: number) {
  const offer = instantOffer(place, now)
  return offer !== undefined && startsAt > now && startsAt <= offer.startsAt
}
