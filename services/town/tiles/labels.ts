import {
  areaAt,
  areasIn,
  divisionOf,
  isQuarter,
  SIZES_M,
  type Area,
  type Locality,
  type Road,
  type RoadKind,
} from '../plan/areas'
import { between, isInBox, lengthOf, sharesIn, type Box, type Point } from '../plan/geometry'
import { CITY_CENTRES, cityAt, KNOWN_PLACES } from '../plan/knownPlaces'
import { quarterOf, type Site } from '../plan/quarters'
import type { View } from './view'

/** The earlier kind keeps its place where two names meet. */
export const LABEL_KINDS = [
  'city',
  'town',
  'knownLocality',
  'home',
  'lake',
  'green',
  'locality',
  'mainRoad',
  'landmark',
  'street',
  'garden',
  'apartments',
] as const
export type LabelKind = (typeof LABEL_KINDS)[number]

export type Label = {
  kind: LabelKind
  text: string
  /** On the plan. */
  point: Point
  /** A road's name runs towards this point, and must not be longer than `roomPx`. */
  road?: { towards: Point; roomPx: number }
}

const NAMED_FROM_ZOOM: Record<RoadKind | Site['kind'], number> = {
  expressway: 12,
  highway: 13,
  mainRoad: 14,
  linkRoad: 16,
  street: 17,
  landmark: 16,
  garden: 17,
  playground: 17,
  apartments: 18,
}
const NAME_EVERY_PX = 290

/** No area up to this size holds anything that is named at the view's zoom. */
function smallestNamed({ zoom, metresPerPx }: View): number {
  if (zoom >= NAMED_FROM_ZOOM.linkRoad) return 0
  if (zoom >= 14) return SIZES_M.quarter
  return zoom >= 12 ? SIZES_M.locality : 150 * metresPerPx
}

/** All names that would like a place within the box, at the view's zoom. They don't depend on the tile. */
export function labelsIn(box: Box, view: View): Label[] {
  const { zoom, metresPerPx } = view
  const smallest = smallestNamed(view)
  const labels: Label[] =
    zoom <= 11 ? CITY_CENTRES.map(({ city, point }) => ({ kind: 'city', text: city, point })) : []
  const localities = new Set<Locality | undefined>()

  for (const area of areasIn(box, smallest)) {
    const { nature, locality, centre: point } = area
    // An area comes before its parts, so the first with a locality is the whole of it.
    const isLocality = locality && !localities.has(locality)
    localities.add(locality)
    if (nature) {
      if (area.size > 70 * metresPerPx)
        labels.push({ kind: nature.kind === 'lake' ? 'lake' : 'green', text: nature.name, point })
      continue
    }
    if (isLocality && zoom >= 12 && zoom <= 16) labels.push(...nameOfLocality(area, locality, zoom))
    if (zoom <= 11 && area.size <= smallest) labels.push(...nameFromAfar(area))
    if (area.size > smallest)
      labels.push(...divisionOf(area).roads.flatMap(road => namesAlong(road, box, view)))
    if (zoom >= 16 && isQuarter(area)) labels.push(...namesInQuarter(area, box, view))
  }
  return labels.filter(({ point }) => isInBox(point, box))
}

/** From afar only the larger ones. A known one is named once, also where a hub and a home lie in two parts of it. */
function nameOfLocality({ centre, size }: Area, { name, known }: Locality, zoom: number): Label[] {
  const isShown = known
    ? zoom >= 15 || known === KNOWN_PLACES.find(({ locality }) => locality === name)
    : zoom >= 14 || size > SIZES_M.locality * (zoom === 13 ? 0.72 : 0.95)
  return isShown
    ? [{ kind: known ? 'knownLocality' : 'locality', text: name.toUpperCase(), point: centre }]
    : []
}

/** A town is named at its own centre, and a larger area by the town in its middle. */
function nameFromAfar({ centre, size }: Area): Label[] {
  const isInCity = cityAt(centre) !== undefined
  const { town, locality, nature } = areaAt(centre, size < SIZES_M.town / 2 ? SIZES_M.locality : SIZES_M.town)
  if (nature) return []
  if (locality) return [{ kind: 'locality', text: locality.name.toUpperCase(), point: centre }]
  return town && !isInCity ? [{ kind: 'town', text: town, point: centre }] : []
}

function namesInQuarter(area: Area, box: Box, view: View): Label[] {
  const { streets, blocks } = quarterOf(area)
  const sites = blocks.flatMap(({ site }): Label[] => {
    if (!site || view.zoom < (site.known ? 17 : NAMED_FROM_ZOOM[site.kind])) return []
    return [
      {
        kind: site.known ? 'home' : site.kind === 'playground' ? 'garden' : site.kind,
        text: site.name,
        point: site.centre,
      },
    ]
  })
  return [...sites, ...streets.flatMap(street => namesAlong(street, box, view))]
}

function namesAlong(road: Road, box: Box, { zoom, metresPerPx }: View): Label[] {
  const shares = zoom >= NAMED_FROM_ZOOM[road.kind] && sharesIn(road, box)
  if (!shares) return []
  const lengthPx = lengthOf(road) / metresPerPx
  const count = Math.max(1, Math.round(lengthPx / NAME_EVERY_PX))
  // Otherwise the names of neighbouring streets would stand in a column.
  const shift = 0.38 + (Math.floor(lengthOf(road) * 100) % 25) / 100
  const at = (share: number) => between(road.from, road.to, share)
  const labels: Label[] = []
  for (let name = Math.ceil(shares[0] * count - shift); name + shift < shares[1] * count; name++) {
    const share = (name + shift) / count
    labels.push({
      kind: road.kind === 'street' ? 'street' : 'mainRoad',
      text: road.name,
      point: at(share),
      road: { towards: at(share + 30 / lengthPx), roomPx: (lengthPx / count) * 0.75 },
    })
  }
  return labels
}
