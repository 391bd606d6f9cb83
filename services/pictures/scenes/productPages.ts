/*
 * Collects the pictures of the product pages in one record, partly generated and partly written
 * out. The subjects all go through `atTheBench`, which varies one scene by motif, ground and
 * presenter. The banners and icons go through small builders that fix the size, so their entries
 * give only what differs. Everything is computed once, when the module loads, so the constants and
 * builders must stand above the record that uses them.
 */
import { type Motif, place } from '../motifs'
import { ARMS, person } from '../people'
import type { Picture } from '../poster'
import {
  AMBER,
  at,
  box,
  circle,
  CORAL,
  dotted,
  GOLD,
  GREEN,
  INK,
  LEAF,
  line,
  MINT,
  ORANGE,
  path,
  PEACH,
  SPRING,
  TEAL,
  WARM,
  WHITE,
} from '../shapes'
import {
  ANALYSER,
  CARRIED_CASE,
  CHART,
  cloud,
  counter,
  FRUIT_BOWL,
  house,
  MICROSCOPE,
  phone,
  PLANT,
  RACK,
  RESULTS,
  RIDER,
  SAMPLE_CASE,
  sofa,
  sparkle,
  tree,
  wall,
} from '../things'

/**
 * The position in this list picks the look: an even index gives the scientist on mint, an odd one
 * the doctor on warm. So 'drop' at 0 is mint and 'sugar' at 1 is warm, and a name inserted in the
 * middle changes the look of all that follow. `satisfies` checks each name against `Motif` and
 * still keeps the exact names for `Subject`.
 */
const SUBJECTS = [
  ...(['drop', 'sugar', 'heart', 'thyroid', 'liver', 'kidney', 'vitamin'] as const),
  ...(['fever', 'shield', 'hormone', 'allergy', 'bone', 'stomach', 'report'] as const),
] satisfies Motif[]

/**
 * The union of exactly the names listed above, so it grows with the list and needs no upkeep of
 * its own.
 */
export type Subject = (typeof SUBJECTS)[number]

/**
 * The bench in `atTheBench` depends on this height: its line at 121 is 10 thick and covers 116 to
 * 126, so it reaches past the lower edge at 124, and the microscope and the rack stand on its top
 * at 116.
 */
const IN_TEXT: Picture['size'] = [320, 124]

/** Somebody at the laboratory's bench shows what the test is about. */
const atTheBench = (subject: Subject, isWarm: boolean): Picture => ({
  size: IN_TEXT,
  ground: isWarm ? 'warm' : 'mint',
  corner: 0,
  scene: [
    at(204, 140, 0.8, wall(isWarm ? AMBER : SPRING)),
    circle(72, 58, 44, WHITE),
    place(subject, 38, 24, 68),
    at(124, 24, 0.9, sparkle(GOLD)),
    at(186, 160, 0.78, person(isWarm ? 'doctor' : 'scientist', { left: ARMS.show, right: ARMS.hip })),
    line('M0 121h320', ORANGE, 10),
    at(246, 116, 0.62, MICROSCOPE),
    at(290, 116, 0.6, RACK),
  ],
})

/**
 * All banners share one width for the words, so a longer title must be broken into lines by hand
 * in the `title` array.
 */
const banner = (ground: Picture['ground'], title: string[], ...scene: string[]): Picture => ({
  size: [304, 100],
  ground,
  words: { title, room: 164 },
  scene,
})

/**
 * Sets no ground and no words, unlike the other builders here.
 */
const icon = (...scene: string[]): Picture => ({ size: [100, 100], scene })
/**
 * 12 + 76 + 12 = 100, which leaves the motif the same margin on both sides of the icon.
 */
const motifIcon = (motif: Motif) => icon(place(motif, 12, 12, 76))

/**
 * A plate with a fork on its left and a knife on its right. The circle gets its outline through
 * the extra attributes, because `circle` itself takes only a fill. The fasting icon draws its
 * strike after this, so that the line lies over the plate.
 */
const PLATE =
  circle(50, 50, 22, PEACH, `stroke="${INK}" stroke-width="3"`) +
  line('M18 28v44m-5-44v10a5 5 0 0 0 10 0V28M84 72V28c-5 4-6 14-6 24h6', INK, 3)

/**
 * The generated subject entries are spread first, so a key written out below would replace a
 * generated one of the same name.
 */
export const PRODUCT_PAGES: Record<string, Picture> = {
  ...Object.fromEntries(
    SUBJECTS.map((subject, index) => [`/products/${subject}.svg`, atTheBench(subject, index % 2 === 1)]),
  ),
  '/products/home-visit.svg': {
    size: IN_TEXT,
    ground: 'sun',
    corner: 0,
    scene: [
      path('M0 80c50-24 90-6 150-16s110-22 170-4v64H0Z', WARM),
      at(48, 28, 0.6, cloud(WHITE)),
      at(204, 108, 0.62, tree(LEAF)),
      at(262, 108, 0.8, house()),
      box(0, 106, 320, 18, 0, TEAL),
      dotted('M6 118h314', MINT, 2.5),
      at(112, 114, 0.62, RIDER),
    ],
  },
  '/products/video.svg': {
    size: [322, 136],
    ground: 'deep',
    corner: 0,
    words: { title: ['A visit', 'at home'], note: 'From your door to our laboratory', room: 136, top: 16 },
    scene: [
      at(240, 150, 0.8, wall(TEAL)),
      at(262, 140, 0.62, sofa(110, ORANGE, GOLD)),
      at(262, 140, 0.72, person('mother', { isSeated: true, left: ARMS.show, right: ARMS.lap })),
      at(200, 148, 0.68, person('collector', { left: ARMS.wave, holding: CARRIED_CASE })),
      at(308, 140, 0.5, PLANT),
    ],
  },
  '/products/banners/family.svg': banner(
    'warm',
    ['One visit for', 'the whole family'],
    at(238, 112, 0.64, wall(AMBER)),
    at(268, 132, 0.62, person('father', { left: ARMS.around })),
    at(216, 132, 0.6, person('mother')),
    at(242, 134, 0.72, person('girl')),
    at(182, 100, 0.56, SAMPLE_CASE),
  ),
  '/products/banners/laboratory.svg': banner(
    'mint',
    ['Tested in our', 'own laboratories'],
    at(240, 112, 0.64, wall(SPRING)),
    at(208, 130, 0.62, person('scientist', { right: ARMS.show })),
    at(244, 124, 0.6, counter(230), at(34, -58, 1, ANALYSER)),
  ),
  '/products/banners/report.svg': banner(
    'sun',
    ['Your report,', 'right in the app'],
    at(240, 112, 0.64, wall(WARM)),
    at(214, 110, 0.68, phone(RESULTS)),
    at(270, 54, 0.62, CHART),
  ),

  '/requisites/blood.svg': motifIcon('drop'),
  '/requisites/container.svg': icon(
    path('M30 36h40l-4 42a5 5 0 0 1-5 4H39a5 5 0 0 1-5-4Z', PEACH, `stroke="${INK}" stroke-width="3"`),
    box(25, 20, 50, 16, 4, GREEN),
    line('M42 54h16M42 65h10', INK, 3),
  ),
  '/requisites/fasting.svg': icon(PLATE, line('M30 72 70 28', CORAL, 5)),
  '/requisites/meal.svg': icon(
    at(50, 76, 1.4, FRUIT_BOWL, path('M-25-18h50C24-6 14 0 0 0s-24-6-25-18Z', TEAL)),
  ),
  '/requisites/both.svg': motifIcon('family'),
  '/requisites/female.svg': motifIcon('woman'),
  '/requisites/male.svg': motifIcon('man'),
}
