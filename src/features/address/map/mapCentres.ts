/**
 * Gives the map a centre by city name; a missing or unlisted city gets Bengaluru.
 */
const BENGALURU = { latitude: 12.9715987, longitude: 77.5945627 }
const GURUGRAM = { latitude: 28.4595, longitude: 77.0266 }
const NOIDA = { latitude: 28.5354, longitude: 77.391 }

/**
 * Keys must be lower case, because the lookup lowers the name.
 */
const MAP_CENTRES: Partial<Record<string, typeof BENGALURU>> = {
  gurugram: GURUGRAM,
  gurgaon: GURUGRAM,
  noida: NOIDA,
}

/** The map's first place if there is no position. */
export const getDefaultCordinates = (city?: { name?: string } | null): typeof BENGALURU =>
  MAP_CENTRES[city?.name?.toLowerCase() ?? ''] ?? BENGALURU
