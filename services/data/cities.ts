/**
 * Holds the cities and hubs of the data set and finds the hub that serves a position. findHub
 * measures the distance from the position to each hub with distanceKm, drops those out of reach
 * and gives the nearest. Cities and hubs are tied by city_code alone, which the types don't check.
 * findHub looks at neither live nor fullDays, so a caller that cares about them has to ask itself.
 */
export type City = { id: number; name: string; city_code: string; live: boolean; parent_city: string }

/** The app groups cities by parent, and the first of a group stands for it: Gurugram leads the Delhi region. */
export const CITIES: City[] = [
  { id: 1, name: 'Bengaluru', city_code: 'BLR', live: true, parent_city: 'BLR' },
  { id: 2, name: 'Gurugram', city_code: 'DEL', live: true, parent_city: 'DEL' },
  { id: 3, name: 'Noida', city_code: 'NOA', live: true, parent_city: 'DEL' },
  { id: 4, name: 'Delhi', city_code: 'NDM', live: true, parent_city: 'DEL' },
  { id: 5, name: 'Faridabad', city_code: 'FBD', live: true, parent_city: 'DEL' },
  { id: 6, name: 'Mumbai', city_code: 'MUM', live: true, parent_city: 'MUM' },
  { id: 7, name: 'Hyderabad', city_code: 'HYD', live: true, parent_city: 'HYD' },
  { id: 8, name: 'Pune', city_code: 'PNQ', live: false, parent_city: 'PNQ' },
]

export type Position = { latitude: number; longitude: number }
export type Hub = Position & {
  id: number
  name: string
  /**
   * The city's own city_code, not its parent_city: the Noida hubs carry NOA though Noida is
   * grouped under DEL.
   */
  city_code: string
  /** For this many days, today included, all its people are booked. */
  fullDays?: number
}

export const HUBS: Hub[] = [
  { id: 11, name: 'Indiranagar', city_code: 'BLR', latitude: 12.9784, longitude: 77.6408 },
  { id: 12, name: 'Whitefield', city_code: 'BLR', latitude: 12.9698, longitude: 77.75 },
  { id: 13, name: 'Jayanagar', city_code: 'BLR', latitude: 12.925, longitude: 77.5938 },
  { id: 14, name: 'Yelahanka', city_code: 'BLR', latitude: 13.1007, longitude: 77.5963 },
  { id: 15, name: 'Electronic City', city_code: 'BLR', latitude: 12.8452, longitude: 77.6602, fullDays: 3 },
  { id: 16, name: 'Kengeri', city_code: 'BLR', latitude: 12.9081, longitude: 77.4823, fullDays: 365 },
  { id: 21, name: 'Sector 44', city_code: 'DEL', latitude: 28.4501, longitude: 77.0726 },
  { id: 31, name: 'Sector 62', city_code: 'NOA', latitude: 28.6208, longitude: 77.3639 },
  { id: 32, name: 'Sector 137', city_code: 'NOA', latitude: 28.5062, longitude: 77.4053 },
  { id: 41, name: 'Karol Bagh', city_code: 'NDM', latitude: 28.6514, longitude: 77.1907 },
  { id: 42, name: 'Saket', city_code: 'NDM', latitude: 28.5245, longitude: 77.2066 },
  { id: 51, name: 'Sector 16', city_code: 'FBD', latitude: 28.4089, longitude: 77.3178 },
  { id: 61, name: 'Andheri', city_code: 'MUM', latitude: 19.1197, longitude: 72.8464 },
  { id: 62, name: 'Dadar', city_code: 'MUM', latitude: 19.0186, longitude: 72.8424 },
  { id: 63, name: 'Vashi', city_code: 'MUM', latitude: 19.0771, longitude: 72.9987 },
  { id: 71, name: 'Madhapur', city_code: 'HYD', latitude: 17.4483, longitude: 78.3915 },
  { id: 72, name: 'Secunderabad', city_code: 'HYD', latitude: 17.4399, longitude: 78.4983 },
  { id: 81, name: 'Kothrud', city_code: 'PNQ', latitude: 18.5074, longitude: 73.8077 },
]

/**
 * As the crow flies, and a hub at exactly this distance still counts.
 */
const REACH_KM = 18
const EARTH_RADIUS_KM = 6371
const radians = (degrees: number) => (degrees * Math.PI) / 180

/**
 * The haversine formula, taking degrees. From 12.9719, 77.6412 to the Indiranagar hub it gives
 * about 0.7 km.
 */
export function distanceKm(from: Position, to: Position) {
  const halfSine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2
  // A degree of longitude gets shorter away from the equator, hence the cosines on that term only.
  const arc =
    halfSine(to.latitude - from.latitude) +
    Math.cos(radians(from.latitude)) *
      Math.cos(radians(to.latitude)) *
      halfSine(to.longitude - from.longitude)
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.sqrt(arc))
}

/** The hub whose people reach this place. undefined: nobody does. */
export function findHub(place: Position): Hub | undefined {
  const near = HUBS.map(hub => ({ hub, km: distanceKm(place, hub) })).filter(({ km }) => km <= REACH_KM)
  // Sorts the new array that map and filter made, so HUBS keeps its order. From 12.9719, 77.6412
  // five hubs are in reach, Kengeri at about 18.6 km is not, and Indiranagar wins. In Jaipur the
  // array is empty, so the result is undefined.
  return near.sort((one, other) => one.km - other.km)[0]?.hub
}
