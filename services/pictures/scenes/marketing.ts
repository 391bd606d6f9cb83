import { ARMS, person } from '../people'
import type { Picture } from '../poster'
import {
  AMBER,
  at,
  CORAL,
  dotted,
  GOLD,
  line,
  MINT,
  ORANGE,
  path,
  SPRING,
  TEAL,
  tilted,
  WHITE,
  WOOD,
} from '../shapes'
import {
  BEATING_HEART,
  drop,
  flower,
  FRUIT_BOWL,
  MICROSCOPE,
  MOSQUITO,
  phone,
  rain,
  RESULTS,
  SHIELD,
  sofa,
  SUGAR_METER,
  THERMOMETER,
  THYROID,
  UMBRELLA,
  wall,
} from '../things'

/** The app writes its own words over the left three fifths. */
const beside = (ground: 'warm' | 'mint', ...scene: string[]): Picture => ({
  size: [304, 120],
  ground,
  corner: 0,
  scene: [at(256, 132, 0.7, wall(ground === 'warm' ? AMBER : SPRING)), ...scene],
})

/** Above the product cards of the marketing section. */
export const MARKETING: Record<string, Picture> = {
  '/marketing/sugar.svg': beside(
    'mint',
    at(264, 170, 0.8, person('grandfather', { left: ARMS.hold, holding: at(-42, 3, 0.8, SUGAR_METER) })),
    at(208, 30, 0.9, drop(CORAL)),
  ),
  '/marketing/lipid.svg': beside(
    'warm',
    at(268, 164, 0.76, person('mother', { left: ARMS.lap, right: ARMS.lap })),
    line('M200 116h104', ORANGE, 10),
    at(226, 111, 0.95, FRUIT_BOWL),
    at(220, 46, 0.7, BEATING_HEART),
  ),
  '/marketing/blood.svg': beside(
    'mint',
    at(272, 170, 0.78, person('scientist', { left: [12, 28, 34, 30] })),
    line('M196 117h108', ORANGE, 8),
    at(224, 113, 0.72, MICROSCOPE),
    at(226, 26, 1, drop(CORAL)),
  ),
  '/marketing/thyroid.svg': beside(
    'warm',
    at(256, 202, 1, person('youngWoman', { isResting: true, right: [10, 30, -8, 6] })),
    at(212, 34, 0.8, THYROID),
    dotted('M218 52c4 10 14 14 26 14', WOOD, 2),
  ),
  '/marketing/dengue.svg': beside(
    'mint',
    at(
      244,
      174,
      0.64,
      person('youngWoman', { right: ARMS.hold, holding: at(32, -46, 1.3, tilted(-10, UMBRELLA)) }),
    ),
    at(204, 30, 0.9, rain(TEAL)),
    at(206, 86, 0.62, MOSQUITO),
  ),
  '/marketing/vitals.svg': beside(
    'warm',
    at(226, 130, 0.74, phone(RESULTS)),
    at(276, 152, 0.66, person('youngMan', { left: ARMS.show, right: ARMS.hip })),
  ),
  '/marketing/heart.svg': beside(
    'mint',
    line('M190 100h14l5-14 8 26 6-12h81', WHITE, 2.5),
    at(
      254,
      168,
      0.78,
      person('grandmother', { left: ARMS.carry, right: ARMS.carry, holding: at(0, 26, 1.5, BEATING_HEART) }),
    ),
  ),
  '/marketing/fever.svg': beside(
    'warm',
    at(262, 138, 0.9, sofa(96)),
    at(262, 138, 1.2, person('girl', { isSeated: true, isResting: true, left: ARMS.lap, right: ARMS.lap })),
    path('M228 104c20-8 48-8 68 0v16h-68Z', MINT),
    at(208, 48, 0.9, tilted(-14, THERMOMETER)),
  ),
  '/marketing/allergies.svg': beside(
    'mint',
    at(
      266,
      182,
      0.84,
      person('youngMan', {
        isResting: true,
        left: [10, 28, -14, -20],
        holding: path('M-15-34 3-36 9-16-18-14Z', WHITE),
      }),
    ),
    at(208, 124, 1.1, flower(CORAL)),
    at(228, 128, 0.75, flower(GOLD)),
    dotted('M208 48c6-14 18-18 32-12M222 58c6-6 12-8 20-6', ORANGE),
  ),
  '/marketing/sexual-health.svg': beside(
    'warm',
    at(274, 160, 0.72, person('youngMan', { left: ARMS.around })),
    at(232, 162, 0.7, person('youngWoman')),
    at(253, 100, 0.6, SHIELD),
  ),
}
