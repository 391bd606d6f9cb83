/*
 * Draws one map tile by gathering SVG path data per layer and then writing the layers in a fixed
 * order. Areas may thus come in any order: nature and quarters have drawing functions of their
 * own, while other areas add the roads that divide them. Zoom decides how much detail is added,
 * and the names go on top.
 */
import { MAP_COLORS } from '../../../src/platform/views/map/customMapStyles'
import { areasIn, divisionOf, isQuarter, type Area, type RoadKind } from '../plan/areas'
import { hallOf, housesOf } from '../plan/buildings'
import { between, boxOf, clip, overlap, type Point } from '../plan/geometry'
import { quarterOf } from '../plan/quarters'
import { shoreOf } from '../plan/shores'
import { drawLabels } from './drawLabels'
import { FIRST_ZOOM, roadLook, smallestDivided } from './roadLooks'
import { TILE_PX, viewOf, type View } from './view'

/** From the bottom up. All of one kind is one path, which keeps a tile light for the browser. */
const GROUNDS = {
  meadow: 'fill="#d5e4d2"',
  park: `fill="${MAP_COLORS.park}"`,
  sportsGround: `fill="${MAP_COLORS.sportsGround}"`,
  walk: `stroke="${MAP_COLORS.sportsGround}" stroke-width="25"`,
  water: `fill="${MAP_COLORS.water}"`,
  forecourt: `fill="${MAP_COLORS.district}"`,
  house: `fill="#eaeeee" stroke="${MAP_COLORS.border}"`,
  hall: `fill="#f1f3f1" stroke="${MAP_COLORS.highway}"`,
}
/**
 * "forecourt" also tells drawQuarter that a hall stands on the plot.
 */
const SITE_GROUNDS = {
  garden: 'park',
  playground: 'sportsGround',
  apartments: 'forecourt',
  landmark: 'forecourt',
} as const
/**
 * Ordered from the lowest rank up. drawTile cuts the list after the third, so highways and
 * expressways cover the lesser roads, edges included; a new kind would shift that cut.
 */
const ROADS: RoadKind[] = ['street', 'linkRoad', 'mainRoad', 'highway', 'expressway']

type Draw = (layer: keyof typeof GROUNDS | RoadKind, path: string) => void

/** One square of the map as SVG. */
export function drawTile(zoom: number, column: number, row: number): string {
  const view = viewOf(zoom, column, row)
  const paths: Record<string, string> = {}
  const draw: Draw = (layer, path) => (paths[layer] = (paths[layer] ?? '') + path)

  const smallest = smallestDivided(view)
  for (const area of areasIn(view.box, smallest)) {
    // A quarter seen from too far for streets falls through to the last branch, and an area no
    // larger than `smallest` adds nothing.
    if (area.nature) drawNature(area, view, draw)
    else if (isQuarter(area) && zoom >= FIRST_ZOOM.streets) drawQuarter(area, view, draw)
    else if (area.size > smallest)
      for (const road of divisionOf(area).roads)
        draw(roadLook.kindFromAfar(road, area, view), view.line(road))
  }

  // A layer that nothing was drawn on leaves no element behind.
  const path = (layer: string, look: string) => (paths[layer] ? `<path ${look} d="${paths[layer]}"/>` : '')
  const stroke = (kind: RoadKind, part: 'edge' | 'surface') => {
    // The surrounding group shrinks everything to a tenth, so widths are written tenfold: 2.34
    // becomes 23, which shows as 2.3 px.
    const look = roadLook[part](kind, view)
    return look ? path(kind, `stroke="${look.color}" stroke-width="${Math.round(look.width * 10)}"`) : ''
  }
  // Edges lie beneath all surfaces of their rank, so that roads flow into each other.
  const roads = (kinds: RoadKind[]) => [
    ...kinds.map(kind => stroke(kind, 'edge')),
    ...kinds.map(kind => stroke(kind, 'surface')),
  ]
  // The labels stand outside the shrunken group because they are measured in whole pixels.
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${TILE_PX} ${TILE_PX}" width="${TILE_PX}" height="${TILE_PX}" fill="none" stroke-linecap="round" stroke-linejoin="round">`,
    `<rect width="${TILE_PX}" height="${TILE_PX}" fill="${MAP_COLORS.land}"/>`,
    '<g transform="scale(.1)" stroke-width="10">',
    ...Object.entries(GROUNDS).map(([layer, look]) => path(layer, look)),
    ...roads(ROADS.slice(0, 3)),
    ...roads(ROADS.slice(3)),
    '</g>',
    drawLabels(view),
    '</svg>',
  ].join('')
}

function drawNature(area: Area, view: View, draw: Draw) {
  const shore = shoreOf(area)
  const kind = area.nature?.kind
  if (kind !== 'park') {
    // From afar the ground around a lake or a forest would be a patch with corners.
    if (view.zoom >= FIRST_ZOOM.meadows) draw('meadow', view.shape(area.outline))
    return draw(kind === 'lake' ? 'water' : 'sportsGround', view.shape(shore))
  }
  draw('park', view.shape(area.outline))
  if (view.zoom < FIRST_ZOOM.gardens) return
  // A smaller ring of the same form, 0.3 of the way from the centre to the shore.
  const lawn = shore.map(point => between(area.centre, point, 0.3))
  draw('walk', view.shape(shore) + view.shape(lawn))
  // The shore has 120 points, so steps of 24 give five paths between the rings. The seed turns
  // them: a start of 7 uses points 7, 31, 55, 79 and 103.
  for (let ray = area.seed % 24; ray < shore.length; ray += 24)
    draw('walk', view.line({ from: lawn[ray]!, to: shore[ray]! }))
}

function drawQuarter(area: Area, view: View, draw: Draw) {
  const { sheet, streets, blocks } = quarterOf(area)
  for (const street of streets) draw('street', view.line(street))
  if (view.zoom < FIRST_ZOOM.gardens) return
  // Blocks lie on the quarter's sheet and must be brought to the plan first. Streets were already
  // converted by quarterOf, so they go to the view as they are.
  const shape = (outline: Point[]) => view.shape(outline.map(sheet.toPlan))
  for (const block of blocks) {
    // A quarter may reach far beyond the tile; this spares the clipping and the houses of blocks
    // outside it.
    if (!overlap(boxOf(block.outline.map(sheet.toPlan)), view.box)) continue
    const { site } = block
    const layer = site && SITE_GROUNDS[site.kind]
    // A plot is a plain box, so clipping keeps it within blocks with slanted edges.
    if (site && layer) draw(layer, shape(clip(block.outline, site.plot)))
    if (site && layer === 'forecourt' && view.zoom >= FIRST_ZOOM.halls)
      draw('hall', shape(hallOf(block, site.plot)))
    if (view.zoom >= FIRST_ZOOM.houses) draw('house', housesOf(block).map(shape).join(''))
  }
}
