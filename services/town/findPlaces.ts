import { nearestRoad, termsOf, within, type Place } from './places'
import { areaAt, areasIn, divisionOf, isQuarter, type Area } from './plan/areas'
import { between, boxOf, distance, type Point, type Stretch } from './plan/geometry'
import { CITY_CENTRES, KNOWN_PLACES, POSTAL, type KnownPlace } from './plan/knownPlaces'
import { quarterOf } from './plan/quarters'
import { positionOf } from './plan/winding'

/** The plan has no end. The search knows the places within this distance of each hub and each known home. */
const REACH_M = 1500
const MOST_MATCHES = 5

/** A place of the directory. Its position is worked out when somebody asks for it. */
type Entry = { id: string; text: string; name: string; place: () => Place }

function entry(address: Omit<Place, 'position'>, locate: () => Pick<Place, 'position' | 'street'>): Entry {
  const terms = termsOf(address)
  const text = simplify(terms.join(' '))
  return {
    id: text.replaceAll(' ', '-'),
    text,
    name: simplify(terms[0] ?? ''),
    place: () => ({ ...address, ...locate() }),
  }
}

const simplify = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()

const at = (point: Point) => () => ({ position: positionOf(point) })
/** Not the middle of the road, since other roads often cross it there. */
const onto = ({ from, to }: Stretch) => at(between(from, to, 0.43))

function knownEntries({ point, position, home }: KnownPlace): Entry[] {
  const { locality } = areaAt(point)
  if (!locality) return []
  const homes = home ? [home, { street: home.street }] : []
  return [{}, ...homes].map(part => entry({ ...within(locality), ...part }, () => ({ position })))
}

function entriesOf(area: Area): Entry[] {
  const { locality, nature } = area
  const roads = divisionOf(area).roads.flatMap(road => {
    const middle = between(road.from, road.to, 0.43)
    const around =
      KNOWN_PLACES.some(({ point }) => distance(point, middle) < 3 * REACH_M) && areaAt(middle).locality
    return around ? [entry({ ...within(around), street: road.name }, onto(road))] : []
  })
  if (!locality) return roads
  const around = within(locality)
  if (nature)
    return nature.kind === 'lake' ? [] : [entry({ ...around, ground: nature.name }, at(area.centre))]
  if (!isQuarter(area)) return roads
  const { streets, blocks } = quarterOf(area)
  const sites = blocks.flatMap(({ site }) => (site && !site.known ? [site] : []))
  return [
    entry(around, at(area.centre)),
    ...streets.map(street => entry({ ...around, street: street.name }, onto(street))),
    ...sites.map(({ kind, name, centre }) =>
      entry(
        { ...around, [kind === 'apartments' || kind === 'landmark' ? 'building' : 'ground']: name },
        () => ({
          position: positionOf(centre),
          street: nearestRoad(centre)?.road.name,
        }),
      ),
    ),
  ]
}

let directory: Map<string, Entry> | undefined

/** Cities and known places first. If two have the same address, the first one stays. */
function openDirectory(): Map<string, Entry> {
  if (directory) return directory
  const cities = CITY_CENTRES.map(({ city, position }) =>
    entry({ city, state: POSTAL[city]?.[0] }, () => ({ position })),
  )
  const areas = new Set(KNOWN_PLACES.flatMap(({ point }) => areasIn(boxOf([point], REACH_M))))
  directory = new Map()
  for (const each of [...cities, ...KNOWN_PLACES.flatMap(knownEntries), ...[...areas].flatMap(entriesOf)])
    if (!directory.has(each.id)) directory.set(each.id, each)
  return directory
}

/** Every typed word must be part of a word of the address. A match in the place's own name counts most. */
export function findPlaces(input: string): { id: string; place: Place }[] {
  const typed = simplify(input)
  if (!typed) return []
  const words = typed.split(' ')
  const scoreOf = ({ name, text }: Entry) =>
    (name.startsWith(typed) ? 2 : 0) +
    words.reduce(
      (sum, word) => sum + (name.includes(word) ? 1 : 0) + (` ${text}`.includes(` ${word}`) ? 2 : 0),
      0,
    )
  return [...openDirectory().values()]
    .filter(({ text }) => words.every(word => text.includes(word)))
    .map(match => ({ match, score: scoreOf(match) }))
    .sort((one, other) => other.score - one.score)
    .slice(0, MOST_MATCHES)
    .map(({ match }) => ({ id: match.id, place: match.place() }))
}

export const placeWithId = (id: string) => openDirectory().get(id)?.place()
