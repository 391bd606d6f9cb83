import { MAP_COLORS } from '../../../src/platform/views/map/customMapStyles'
import type { Area, Road, RoadKind } from '../plan/areas'
import type { View } from './view'

export const FIRST_ZOOM = { streets: 14, gardens: 15, halls: 16, houses: 17 }

/** The roads in an area smaller than this would be a mere mesh. */
export const smallestDivided = ({ metresPerPx }: View) => 26 * metresPerPx

const LOOKS: Record<RoadKind, { metres: number; leastPx: number; color: string; edge: string }> = {
  street: { metres: 7.5, leastPx: 1, color: MAP_COLORS.road, edge: MAP_COLORS.border },
  linkRoad: { metres: 11, leastPx: 0.8, color: MAP_COLORS.road, edge: MAP_COLORS.border },
  mainRoad: { metres: 18, leastPx: 1.7, color: MAP_COLORS.road, edge: MAP_COLORS.border },
  highway: { metres: 21, leastPx: 2.4, color: MAP_COLORS.highway, edge: MAP_COLORS.highwayBorder },
  expressway: { metres: 25, leastPx: 3, color: MAP_COLORS.expressway, edge: MAP_COLORS.highwayBorder },
}

/** True to scale from near; from afar wider than they are. */
function widthOf(kind: RoadKind, { metresPerPx }: View): number {
  const { metres, leastPx } = LOOKS[kind]
  return Math.max(leastPx, (metres / metresPerPx) * Math.max(1, metresPerPx / 0.6) ** 0.2)
}

export const roadLook = {
  surface: (kind: RoadKind, view: View) => ({ color: LOOKS[kind].color, width: widthOf(kind, view) }),
  edge(kind: RoadKind, view: View) {
    const width = widthOf(kind, view)
    return width > 2.3 ? { color: LOOKS[kind].edge, width: width + 1.5 } : undefined
  },
  /** Where all roads in sight are highways, the shorter ones step back. */
  kindFromAfar({ kind }: Road, { size }: Area, { metresPerPx }: View): RoadKind {
    const sizePx = size / metresPerPx
    if (sizePx < 70) return 'linkRoad'
    if (sizePx < 170) return kind === 'linkRoad' ? kind : 'mainRoad'
    return sizePx < 500 && kind === 'expressway' ? 'highway' : kind
  },
}
