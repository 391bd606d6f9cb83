import { MAP_COLORS } from '../../../src/platform/views/map/customMapStyles'
import type { Area, Road, RoadKind } from '../plan/areas'
import type { View } from './view'

export const FIRST_ZOOM = { meadows: 12, streets: 14, gardens: 15, halls: 16, houses: 17 }

/** In an area smaller than this, roads would look like a mesh. */
export const smallestDivided = ({ metresPerPx }: View) => 26 * metresPerPx

const WHITE = { color: MAP_COLORS.road, edge: MAP_COLORS.border }

/** A road is true to scale from near. From afar it is drawn wider than it is, and more so with a greater `swell`. */
const LOOKS: Record<
  RoadKind,
  { metres: number; swell: number; leastPx: number; color: string; edge: string }
> = {
  street: { ...WHITE, metres: 7.5, swell: 0, leastPx: 0.7 },
  linkRoad: { ...WHITE, metres: 11, swell: 0.15, leastPx: 0.8 },
  mainRoad: { ...WHITE, metres: 17, swell: 0.27, leastPx: 1.6 },
  highway: {
    metres: 20,
    swell: 0.25,
    leastPx: 2.4,
    color: MAP_COLORS.highway,
    edge: MAP_COLORS.highwayBorder,
  },
  expressway: {
    metres: 24,
    swell: 0.24,
    leastPx: 3,
    color: MAP_COLORS.expressway,
    edge: MAP_COLORS.highwayBorder,
  },
}

function widthOf(kind: RoadKind, { metresPerPx }: View): number {
  const { metres, swell, leastPx } = LOOKS[kind]
  return Math.max(leastPx, (metres / metresPerPx) * Math.max(1, metresPerPx / 0.6) ** swell)
}

export const roadLook = {
  surface: (kind: RoadKind, view: View) => ({ color: LOOKS[kind].color, width: widthOf(kind, view) }),
  edge(kind: RoadKind, view: View) {
    const width = widthOf(kind, view)
    return width > (kind === 'street' ? 4 : 2.3) ? { color: LOOKS[kind].edge, width: width + 1.5 } : undefined
  },
  /** From far away all roads in view are highways. Then the shorter ones are drawn as smaller roads. */
  kindFromAfar({ kind }: Road, { size }: Area, { metresPerPx }: View): RoadKind {
    const sizePx = size / metresPerPx
    if (sizePx < 70) return 'linkRoad'
    if (sizePx < 170) return kind === 'linkRoad' ? kind : 'mainRoad'
    return sizePx < 500 && kind === 'expressway' ? 'highway' : kind
  },
}
