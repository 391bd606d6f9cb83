/*
 * Draws an SVG map with the collector, the home and a dotted line between them. Both positions are
 * projected to pixels at one zoom, and the window is centred halfway between them. Map tiles then
 * fill that window, and the markers are placed relative to its corner.
 */
import type { Position } from '../data/cities'
import { TILE_PX } from '../town/tiles/view'

const [WIDTH, HEIGHT] = [720, 340]
/** The length of the way to the door on the map. */
const WAY_PX = 220
/**
 * Tile zooms, where each step up doubles the scale.
 */
const [FARTHEST_ZOOM, CLOSEST_ZOOM] = [10, 17]

/** From the map's north-western corner, in pixels of a zoom. */
function pixelOf({ latitude, longitude }: Position, zoom: number) {
  // The whole world is one tile wide at zoom 0 and doubles with each zoom.
  const world = TILE_PX * 2 ** zoom
  // This is the Web Mercator projection. On the equator the sine is 0, the logarithm vanishes and
  // y is half the world. Further north y shrinks, as SVG needs with its y axis pointing down.
  const sine = Math.sin((latitude * Math.PI) / 180)
  return {
    x: ((longitude + 180) / 360) * world,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * world,
  }
}

/**
 * Picks the closest zoom at which the two points lie at most WAY_PX apart. Each step out halves
 * the distance: 800 pixels at zoom 17 are 400 at 16 and 200 at 15, so 15 is chosen.
 */
function zoomFor(one: Position, other: Position) {
  for (let zoom = CLOSEST_ZOOM; zoom > FARTHEST_ZOOM; zoom--) {
    const [from, to] = [pixelOf(one, zoom), pixelOf(other, zoom)]
    if (Math.hypot(from.x - to.x, from.y - to.y) <= WAY_PX) return zoom
  }
  // Reached without measuring, so a very long way may run beyond the window at this zoom.
  return FARTHEST_ZOOM
}

/** A map that shows somebody on the way to a home. */
export function visitMap(tiles: string, collector: Position, home: Position): string {
  const zoom = zoomFor(collector, home)
  const [from, to] = [pixelOf(collector, zoom), pixelOf(home, zoom)]
  const left = (from.x + to.x) / 2 - WIDTH / 2
  const top = (from.y + to.y) / 2 - HEIGHT / 2
  const at = ({ x, y }: typeof from) => `${(x - left).toFixed(1)} ${(y - top).toFixed(1)}`

  const squares = []
  // Rounding down starts with the tile that covers the left edge, even if it begins outside. With
  // tiles of 256 pixels and left at 1000, columns 3 to 6 are drawn. Rows work the same way.
  for (let column = Math.floor(left / TILE_PX); column * TILE_PX < left + WIDTH; column++)
    for (let row = Math.floor(top / TILE_PX); row * TILE_PX < top + HEIGHT; row++)
      squares.push(
        `<image href="${tiles}/${zoom}/${column}/${row}.svg" width="${TILE_PX}" height="${TILE_PX}"
          x="${(column * TILE_PX - left).toFixed(1)}" y="${(row * TILE_PX - top).toFixed(1)}"/>`,
      )
  // SVG paints in document order, so the tiles come first, and the line and both markers lie on
  // top.
  return `<svg class="map" viewBox="0 0 ${WIDTH} ${HEIGHT}" preserveAspectRatio="xMidYMid slice" role="img"
    aria-label="A map with the way to your door">
    ${squares.join('')}
    <path d="M${at(from)}L${at(to)}" stroke="#244c44" stroke-width="4" stroke-linecap="round" stroke-dasharray="1 9"/>
    <g transform="translate(${at(to)})">
      <path d="M0 0C-9-13-16-19-16-28a16 16 0 1 1 32 0C16-19 9-13 0 0Z" fill="#244c44"/>
      <path d="M-8-28 0-35l8 7v8H-8Z" fill="#fff"/>
    </g>
    <g transform="translate(${at(from)})">
      <circle r="22" fill="#ff970a" opacity=".25"><animate attributeName="r" values="13;26;13" dur="2.4s" repeatCount="indefinite"/></circle>
      <circle r="13" fill="#ff970a" stroke="#fff" stroke-width="3"/>
      <path d="M0-7c3 4 5 6 5 8.500a5 5 0 0 1-10 0C-5-1-3-3 0-7Z" fill="#fff"/>
    </g>
  </svg>`
}
