import { CITIES, HUBS, type Position } from '../../data/cities'
import { POSITIONS } from '../../data/knownCustomers'
import { distance, least, type Point } from './geometry'
import { pointAt } from './winding'

/** A place that the plan has to show under its true names. It is never in a park or near a lake. */
export type KnownPlace = {
  point: Point
  position: Position
  locality: string
  city: string
  pincode?: string
  home?: { street: string; building: string }
}

/** For each city its state, and how its pincodes begin. */
export const POSTAL: Record<string, [string, string] | undefined> = {
  Bengaluru: ['Karnataka', '560'],
  Gurugram: ['Haryana', '122'],
  Noida: ['Uttar Pradesh', '201'],
  Delhi: ['Delhi', '110'],
  Faridabad: ['Haryana', '121'],
  Mumbai: ['Maharashtra', '400'],
  Hyderabad: ['Telangana', '500'],
  Pune: ['Maharashtra', '411'],
  Jaipur: ['Rajasthan', '302'],
}

const place = ({ latitude, longitude }: Position, locality: string, city: string): KnownPlace => ({
  point: pointAt({ latitude, longitude }),
  position: { latitude, longitude },
  locality,
  city,
})

function home(position: Position, line: string): KnownPlace {
  const [building = '', street = '', locality = '', city = '', pincode] = line.split(', ')
  return { ...place(position, locality, city), pincode, home: { street, building } }
}

const HOMES = [
  home(POSITIONS.bengaluru, 'Magnolia Court, 12th Main Road, Indiranagar, Bengaluru, 560038'),
  home(POSITIONS.jayanagar, 'Temple View, 4th Block, Jayanagar, Bengaluru, 560041'),
  home(POSITIONS.hyderabad, 'Lakeview Residency, Granite Hill Road, Madhapur, Hyderabad, 500081'),
  home(POSITIONS.noida, 'Silver Heights, C Block Road, Sector 62, Noida, 201309'),
  home(POSITIONS.jaipur, 'Amber House, Amber Lane, C Scheme, Jaipur, 302001'),
  home(POSITIONS.baniPark, 'Gulmohar Villa, Kesar Marg, Bani Park, Jaipur, 302016'),
]

export const KNOWN_PLACES: KnownPlace[] = [
  ...HOMES,
  ...HUBS.map(hub => ({
    ...place(hub, hub.name, CITIES.find(({ city_code }) => city_code === hub.city_code)?.name ?? hub.name),
    pincode: HOMES.find(({ locality }) => locality === hub.name)?.pincode,
  })),
  // The app's map opens here until it knows a better place.
  place({ latitude: 12.9716, longitude: 77.5946 }, 'Cantonment', 'Bengaluru'),
]

const CITY_REACH_M = 35_000

export function cityAt(point: Point): string | undefined {
  const nearest = least(KNOWN_PLACES, known => distance(known.point, point))
  return nearest && distance(nearest.point, point) < CITY_REACH_M ? nearest.city : undefined
}

/** The centre of each city: the known place that is nearest to all the others there. */
export const CITY_CENTRES = [...new Set(KNOWN_PLACES.map(({ city }) => city))].map(city => {
  const places = KNOWN_PLACES.filter(known => known.city === city)
  return least(places, ({ point }) => places.reduce((sum, other) => sum + distance(point, other.point), 0))!
})
