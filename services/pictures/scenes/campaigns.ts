/*
 * Maps banner paths to pictures described as data: a canvas size, a ground, a few words and a
 * scene, which is a list of SVG strings. Each string comes from nesting shapes, things and people
 * inside `at`, so inner coordinates are relative to the group around them. SVG paints in document
 * order, so within a group a later drawing covers an earlier one: a person comes after the sofa, a
 * counter after the person behind it. Two groups that must stay aligned repeat the same placement,
 * as the seated father and the blanket over him do with 232, 188, 0.88.
 */
import { ARMS, person } from '../people'
import type { Picture } from '../poster'
import {
  AMBER,
  at,
  box,
  circle,
  CORAL,
  GOLD,
  HONEY,
  INK,
  LEAF,
  line,
  MINT,
  NIGHT,
  ORANGE,
  path,
  PEACH,
  PINE,
  SPRING,
  TEAL,
  tilted,
  WARM,
  WHITE,
} from '../shapes'
import {
  archedWindow,
  BEATING_HEART,
  BENCH,
  checklist,
  counter,
  floorShadow,
  flower,
  FRUIT_BOWL,
  heart,
  MOSQUITO,
  phone,
  PLANT,
  SHIELD,
  SIDE_TABLE,
  sofa,
  sparkle,
  SUGAR_METER,
  SUN,
  THERMOMETER,
  TICK,
  tree,
  wall,
} from '../things'

/**
 * The numbers in `room` and in the scenes are absolute and fitted to this size, so changing it
 * means moving them too. The floor path starts at 128, 200, curves by 176 and -20 to 304, 180,
 * then drops 20 to 304, 200, which is exactly the lower right corner. The wall, placed at 246 with
 * scale 0.92, runs from about 156 to 338 and so passes the right edge. The tall banner is 395 high
 * and can't use `room`: it sets its own larger wall and a floor box from 366, and 366 + 29 = 395.
 */
const SLIDE: Picture['size'] = [304, 200]

/** The right half of a slide: a patch of wall over a strip of floor. */
const room = (patch: string, floor: string) =>
  at(246, 196, 0.92, wall(patch)) + path('M128 200c14-18 50-20 176-20v20Z', floor)

/** The campaigns' carousel. */
export const CAMPAIGNS: Record<string, Picture> = {
  '/banners/fever.svg': {
    size: SLIDE,
    ground: 'sun',
    words: {
      title: ['Fever?', 'Know which one'],
      note: 'Dengue, malaria and typhoid from one sample',
      pill: 'Book a checkup',
      room: 166,
    },
    scene: [
      room(WARM, HONEY),
      at(268, 54, 0.8, archedWindow('rain', HONEY)),
      at(
        232,
        188,
        0.88,
        sofa(112, PINE, INK),
        person('father', {
          isSeated: true,
          isResting: true,
          left: ARMS.lap,
          right: ARMS.hold,
          holding: at(42, -14, 0.8, tilted(16, THERMOMETER)),
        }),
      ),
      at(
        232,
        188,
        0.88,
        path('M-34-52c20-6 48-6 68 0l4 42c-24 6-52 6-76 0Z', CORAL),
        line('M-34-24q34 7 68 0', PEACH, 3),
        box(-15, -147, 30, 9, 4, WHITE),
      ),
      at(196, 34, 0.8, MOSQUITO),
    ],
  },
  '/banners/family-health-pass.svg': {
    size: SLIDE,
    ground: 'mint',
    words: {
      title: ['Family', 'Health Pass'],
      note: 'One pass, everyone looked after',
      pill: 'See what is inside',
      room: 156,
    },
    scene: [
      room(MINT, SPRING),
      at(268, 190, 0.8, person('father', { left: ARMS.around })),
      at(204, 190, 0.76, person('mother', { left: ARMS.wave })),
      at(
        236,
        194,
        0.86,
        person('girl', {
          left: ARMS.chest,
          right: ARMS.chest,
          holding: at(
            0,
            38,
            1,
            tilted(
              -6,
              box(-40, -26, 80, 52, 9, INK),
              at(-18, 0, 0.6, heart(GOLD)),
              line('M4-7h24M4 6h14', SPRING, 5),
            ),
          ),
        }),
      ),
      at(236, 28, 0.55, SHIELD),
    ],
  },
  '/banners/senior-care.svg': {
    size: SLIDE,
    ground: 'warm',
    words: {
      title: ['Gentle care', 'for your parents'],
      note: 'At home, without waiting',
      pill: 'Learn more',
      room: 162,
    },
    scene: [
      room(PEACH, AMBER),
      at(
        204,
        190,
        0.8,
        sofa(108, HONEY, ORANGE),
        person('grandmother', { isSeated: true, left: ARMS.lap, right: [14, 26, 38, 22] }),
      ),
      at(274, 190, 0.82, person('nurse', { left: [10, 28, 16, 50], right: ARMS.chest })),
      at(228, 44, 0.6, heart(CORAL)),
    ],
  },
  '/banners/ecg.svg': {
    size: SLIDE,
    ground: 'deep',
    words: {
      title: ['ECG at home'],
      note: 'Ten minutes, read by a cardiologist',
      pill: 'Book now',
      room: 150,
    },
    scene: [
      room(PINE, TEAL),
      line('M0 34h128l9-18 13 34 10-24 6 8h24', LEAF, 2.5),
      at(
        204,
        190,
        0.86,
        sofa(104, HONEY, ORANGE),
        person('father', { isSeated: true, isResting: true, left: ARMS.lap, right: [12, 28, 20, 44] }),
      ),
      at(
        274,
        190,
        0.86,
        SIDE_TABLE,
        box(-28, -102, 56, 43, 7, WHITE),
        box(-23, -97, 46, 28, 4, NIGHT),
        line('M-19-82h9l4-10 6 18 4-8h14', LEAF, 2.2),
      ),
      line('M197 116c14 34 40 24 55 12M211 120c10 16 28 8 41 0', WHITE, 1.5),
      line('M197 116h.01M211 120h.01', WHITE, 7),
      at(272, 66, 0.9, BEATING_HEART),
    ],
  },
  '/banners/personalised-checkup.svg': {
    size: SLIDE,
    ground: 'mint',
    words: {
      title: ['A checkup', 'made for you'],
      note: 'Five questions, then only the tests that matter',
      pill: 'Start',
      room: 154,
    },
    scene: [
      room(MINT, SPRING),
      at(206, 186, 0.98, checklist([true, true, false, true])),
      at(272, 190, 0.82, person('youngWoman', { left: ARMS.show })),
      at(174, 42, 1, sparkle(GOLD)),
      at(236, 28, 0.7, sparkle(LEAF)),
    ],
  },
  '/banners/personalised-checkup-tall.svg': {
    size: [304, 395],
    ground: 'mint',
    words: {
      title: ['A checkup', 'made for you'],
      note: 'Five questions about your life, then only the tests that matter',
      pill: 'Start',
      room: 284,
      top: 22,
    },
    scene: [
      at(170, 384, 1.3, wall(MINT)),
      box(0, 366, 304, 29, 0, SPRING),
      at(
        232,
        374,
        1.36,
        phone(
          ...[-34, -8, 18, 44].map((y, row) =>
            at(
              -18,
              y,
              0.7,
              row < 3 ? TICK : circle(0, 0, 10, PEACH),
              line('M22 0h34', row < 3 ? SPRING : AMBER, 7),
            ),
          ),
        ),
      ),
      at(100, 378, 1, sofa(116), person('youngWoman', { isSeated: true, left: ARMS.chin, right: ARMS.show })),
      at(24, 380, 0.8, PLANT),
      at(150, 222, 0.8, BEATING_HEART),
      at(40, 236, 1.1, sparkle(GOLD)),
    ],
  },
  '/banners/checkup-1002.svg': {
    size: SLIDE,
    ground: 'warm',
    words: { title: ['Vital Health', 'Checkup'], room: 156 },
    scene: [
      room(PEACH, AMBER),
      at(184, 52, 0.9, SUN),
      at(238, 190, 1, floorShadow(100, LEAF)),
      at(238, 190, 0.86, person('youngWoman', { isResting: true, left: ARMS.raise, right: ARMS.raise })),
      at(290, 188, 0.7, PLANT),
    ],
  },
  '/banners/checkup-1005.svg': {
    size: SLIDE,
    ground: 'sun',
    words: { title: ['Heart Health', 'Checkup'], room: 156 },
    scene: [
      room(WARM, HONEY),
      at(284, 184, 1, tree()),
      at(
        226,
        190,
        0.86,
        person('youngMan', { left: ARMS.carry, right: ARMS.carry, holding: at(0, 22, 1.7, BEATING_HEART) }),
      ),
    ],
  },
  '/banners/checkup-1008.svg': {
    size: SLIDE,
    ground: 'mint',
    words: { title: ['Diabetes', 'Checkup'], room: 150 },
    scene: [
      room(MINT, SPRING),
      at(226, 190, 0.86, person('grandfather', { right: ARMS.hold, holding: at(42, 3, 0.7, SUGAR_METER) })),
      at(230, 194, 0.86, counter(150), at(-50, -58, 0.9, FRUIT_BOWL)),
    ],
  },
  '/banners/checkup-1026.svg': {
    size: SLIDE,
    ground: 'warm',
    words: { title: ['Women’s Health', 'Checkup'], room: 164 },
    scene: [
      room(PEACH, AMBER),
      at(268, 190, 0.8, person('grandmother', { left: ARMS.around, right: ARMS.chest })),
      at(212, 190, 0.84, person('mother', { left: ARMS.hip })),
      at(166, 192, 0.8, flower(CORAL)),
    ],
  },
  '/banners/checkup-1032.svg': {
    size: SLIDE,
    ground: 'deep',
    words: { title: ['Senior Care', 'Checkup'], room: 150 },
    scene: [
      room(PINE, TEAL),
      at(282, 184, 1.4, tree(LEAF)),
      at(
        226,
        190,
        0.86,
        BENCH,
        at(-32, 0, 1, person('grandfather', { isSeated: true, left: ARMS.lap, right: ARMS.around })),
        at(32, 0, 0.96, person('mother', { isSeated: true, left: ARMS.lap, right: ARMS.lap })),
      ),
    ],
  },
}
