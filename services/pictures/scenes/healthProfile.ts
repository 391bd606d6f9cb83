/*
 * Holds the banners for a health profile as data, keyed by path: each has a size, a ground, words
 * and a scene made of SVG strings. Every scene begins with `room`, which lays down wall and floor,
 * and then adds people and things on top, so the order in the list decides what covers what.
 * Groups nest: two grandparents on one sofa get their own small offsets inside a shared placement,
 * and they scale and move together with it. The keys end in .png, but here they are only names,
 * and the scenes are built from the same SVG helpers as the others.
 */
import { ARMS, person } from '../people'
import type { Picture } from '../poster'
import {
  at,
  circle,
  CORAL,
  GOLD,
  HONEY,
  LEAF,
  line,
  MINT,
  path,
  PEACH,
  PINE,
  SPRING,
  TEAL,
  WARM,
} from '../shapes'
import {
  BEATING_HEART,
  CHART,
  checklist,
  heart,
  phone,
  SAMPLE_CASE,
  sofa,
  sparkle,
  TICK,
  wall,
} from '../things'

/**
 * The floor in `room` is drawn for exactly this size: it starts at 164, 172, ends its curve at 164
 * + 186 = 350 and 172 - 18 = 154, and drops 18 to the corner at 350, 172. With another size it
 * would stop short of the edges or be cut. The people and things stand at 164 to 168, a little
 * above the lower edge.
 */
const BANNER: Picture['size'] = [350, 172]

/** The right half of a banner: a patch of wall over a strip of floor. */
const room = (patch: string, floor: string) =>
  at(286, 168, 0.86, wall(patch)) + path('M164 172c14-16 50-18 186-18v18Z', floor)

/** Pictures for a member's page that has no values yet. */
export const HEALTH_PROFILE: Record<string, Picture> = {
  '/patient-app/health-profile-banners/order-now.png': {
    size: BANNER,
    ground: 'mint',
    words: {
      title: ['See your health', 'take shape'],
      note: 'Your first test fills this page with values and trends',
      pill: 'Order now',
      room: 176,
    },
    scene: [
      room(MINT, SPRING),
      at(302, 164, 0.78, person('collector', { left: ARMS.wave, right: ARMS.down })),
      at(242, 164, 0.9, SAMPLE_CASE),
      at(240, 58, 0.86, CHART),
      at(206, 26, 0.8, sparkle(GOLD)),
    ],
  },
  '/patient-app/health-profile-banners/add-conditions.png': {
    size: BANNER,
    ground: 'warm',
    words: {
      title: ['Living with', 'a condition?'],
      note: 'Add it, and the values that matter for it come first',
      pill: 'Add conditions',
      room: 170,
    },
    scene: [
      room(PEACH, HONEY),
      at(246, 164, 0.86, checklist([true, true, false])),
      at(308, 166, 0.78, person('mother', { left: ARMS.show, right: ARMS.chest })),
      at(246, 38, 0.7, BEATING_HEART),
    ],
  },
  '/patient-app/health-profile-banners/fh-add-condition.png': {
    size: BANNER,
    ground: 'sun',
    words: {
      title: ['Does it run in', 'your family?'],
      note: 'What your parents live with tells what to watch',
      pill: 'Add family history',
      room: 172,
    },
    scene: [
      room(WARM, HONEY),
      at(
        256,
        166,
        0.76,
        sofa(116, PINE, TEAL),
        at(-26, 0, 1, person('grandfather', { isSeated: true, left: ARMS.lap, right: ARMS.around })),
        at(30, 0, 0.96, person('grandmother', { isSeated: true, left: ARMS.lap, right: ARMS.lap })),
      ),
      at(324, 168, 0.66, person('youngWoman', { left: ARMS.around })),
      at(252, 26, 0.5, heart(CORAL)),
    ],
  },
  '/patient-app/health-profile-banners/complete-profile.png': {
    size: BANNER,
    ground: 'deep',
    words: {
      title: ['Tell us', 'about yourself'],
      note: 'A few answers make the picture clearer',
      pill: 'Complete profile',
      room: 172,
    },
    scene: [
      room(PINE, TEAL),
      at(
        250,
        164,
        0.9,
        phone(
          at(
            0,
            -24,
            0.9,
            circle(0, 0, 15, MINT),
            circle(0, -4, 5, PINE),
            path('M-9 9a9 7 0 0 1 18 0Z', PINE),
          ),
          ...[6, 26, 46].map((y, row) =>
            at(-18, y, 0.6, row < 2 ? TICK : circle(0, 0, 10, PEACH), line('M22 0h34', SPRING, 7)),
          ),
        ),
      ),
      at(312, 166, 0.78, person('youngMan', { left: ARMS.show })),
      at(212, 34, 0.7, sparkle(LEAF)),
    ],
  },
}
