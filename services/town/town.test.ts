/** @jest-environment node */
import type { Position } from '../data/cities'
import { POSITIONS } from '../data/knownCustomers'
import { placeAt } from './places'
import { EQUATOR_M, planToMap, pointAt, positionOf } from './plan/winding'
import { drawTile } from './tiles/drawTile'
import { labelsIn } from './tiles/labels'
import { TILE_PX, viewOf } from './tiles/view'

/**
 * Dividing by `EQUATOR_M` and adding 0.5 turns metres from the middle of the map into a share of
 * its width, and `2 ** zoom` turns that share into a count of tiles. It is the inverse of `corner`
 * in `viewOf`. At zoom 1 an x of 0 gives floor(0.5 * 2) = 1, the tile whose left edge is the
 * middle of the map.
 */
function tileAt(position: Position, zoom: number): [number, number, number] {
  const { x, y } = planToMap(pointAt(position))
  const count = (metres: number) => Math.floor((metres / EQUATOR_M + 0.5) * 2 ** zoom)
  return [zoom, count(x), count(y)]
}

const ANYWHERE = [
  POSITIONS.bengaluru,
  { latitude: 52.52, longitude: 13.4 },
  { latitude: -33.87, longitude: 151.21 },
  { latitude: 37.77, longitude: -122.42 },
]

test.each(ANYWHERE)(
  'a street’s name on the map is its name in an address, at $latitude, $longitude',
  position => {
    const view = viewOf(...tileAt(position, 17))
    const names = labelsIn(view.boxWith(500), view).filter(({ road }) => road)
    // Without this check the loop below would pass on an empty list.
    expect(names.length).toBeGreaterThan(20)
    for (const { text, point } of names) expect(placeAt(positionOf(point))?.street).toBe(text)
  },
)

test.each([2, 7, 11, 13, 15, 18])('zoom %s shows roads and no broken number', zoom => {
  for (const position of ANYWHERE) {
    const tile = drawTile(...tileAt(position, zoom))
    expect(tile).toContain('<path stroke=')
    // A broken number doesn't throw when it is put into a text. It ends up in the tile as one of
    // these words.
    expect(tile).not.toMatch(/NaN|Infinity|undefined/)
  }
})

test.each([10, 14, 16, 17])('at zoom %s a name on the edge between two tiles is in both', zoom => {
  const [, column, row] = tileAt(POSITIONS.bengaluru, zoom)
  /** The names whose middles are close to a line down the tile. */
  const namesAt = (edge: number, tile: string) =>
    [...tile.matchAll(/aria-label="([^"]+)" transform="translate\((\S+) (\S+)\)/g)]
      .filter(([, , x, y]) => Math.abs(Number(x) - edge) < 15 && Number(y) > 0 && Number(y) < TILE_PX)
      .map(([, text, , y]) => `${text} at ${y}`)
      .sort()
  // Twelve tiles, from `row - 6` to `row + 5`, give a longer edge on which to find names.
  const rows = Array.from({ length: 12 }, (_, step) => row - 6 + step)
  const fromTheLeft = rows.flatMap(each => namesAt(TILE_PX, drawTile(zoom, column, each)))
  // Two empty lists would be equal and prove nothing.
  expect(fromTheLeft).not.toEqual([])
  // The line at x = 256 in the left tile is x = 0 in the right one. The y is compared as text, so
  // both tiles must write exactly the same height.
  expect(rows.flatMap(each => namesAt(0, drawTile(zoom, column + 1, each)))).toEqual(fromTheLeft)
})

test('the plan doesn’t depend on the tiles that were drawn before', () => {
  const tile = tileAt(POSITIONS.jayanagar, 17)
  drawTile(...tileAt(POSITIONS.jayanagar, 14))
  // The isolated registry loads `drawTile` and what it imports anew, without anything kept from
  // the tile at zoom 14 that was drawn above.
  jest.isolateModules(() => {
    const fresh = jest.requireActual<{ drawTile: typeof drawTile }>('./tiles/drawTile')
    expect(fresh.drawTile(...tile)).toBe(drawTile(...tile))
  })
})
