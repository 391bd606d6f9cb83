/*
 * Checks which of a photo's pixels show in the frame after a picture is moved or enlarged. Zooms
 * from `moved` and `enlarged` go into `partInFrame`, and a sweep over the scales then tests
 * rounding at the edges.
 */
import { enlarged, moved, NO_ZOOM, partInFrame } from '@/ui/zoom/zoomRules'

// A wide photo under a tall frame, with ten pixels to the point.
const photo = { width: 4000, height: 3000 }
const stage = { picture: { width: 400, height: 300 }, frame: { width: 200, height: 300 } }
const MIDDLE = { x: 0, y: 0 }
const UPPER_LEFT = { x: -100, y: -150 }

// Doubling at the corner shifts the picture by (100, 150). At 5 pixels to the point, the part
// starts at 1500 - 500 = 1000 across and 750 - 750 = 0 down.
test.each([
  ['untouched', NO_ZOOM, [1000, 0, 2000, 3000]],
  ['moved to the right', moved(NO_ZOOM, { x: 30, y: 0 }, stage), [700, 0, 2000, 3000]],
  ['moved beyond its edges', moved(NO_ZOOM, { x: -900, y: 900 }, stage), [2000, 0, 2000, 3000]],
  ['doubled in the middle', enlarged(NO_ZOOM, 2, MIDDLE, stage), [1500, 750, 1000, 1500]],
  ['doubled at a corner, which stays', enlarged(NO_ZOOM, 2, UPPER_LEFT, stage), [1000, 0, 1000, 1500]],
  ['enlarged without end', enlarged(NO_ZOOM, 100, UPPER_LEFT, stage), [1000, 0, 400, 600]],
  [
    'made smaller than the frame',
    enlarged({ scale: 2, x: 300, y: 150 }, 0.1, MIDDLE, stage),
    [0, 0, 2000, 3000],
  ],
])('the part in the frame of a photo %s', (_name, zoom, [x, y, width, height]) => {
  expect(partInFrame(zoom, stage, photo)).toEqual({ x, y, width, height })
})

test('rounding never takes a part over the edge', () => {
  const odd = { width: 1001, height: 751 }
  for (let scale = 1; scale <= 5; scale += 0.01) {
    // Even at scale 5 the picture can move only 900 points sideways, so -9000 ends at its right
    // and lower edges.
    const part = partInFrame(moved({ ...NO_ZOOM, scale }, { x: -9000, y: -9000 }, stage), stage, odd)
    expect(part.x + part.width).toBeLessThanOrEqual(odd.width)
    expect(part.y + part.height).toBeLessThanOrEqual(odd.height)
  }
})
