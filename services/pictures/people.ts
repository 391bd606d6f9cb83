/*
 * Draws full-length people as SVG from a fixed cast and a pose. `person` looks up the character's
 * colours, garb and hair, has head, torso, arms and legs drawn separately, and stacks them from
 * back to front. The parts share one system of coordinates with the feet at y 0 and everything
 * above them negative, except the head and a held object, which have origins of their own and are
 * moved into place. Arm positions are given once and mirrored for the other side.
 */
import {
  at,
  box,
  circle,
  CORAL,
  faint,
  GOLD,
  GREEN,
  INK,
  LEAF,
  line,
  MINT,
  NIGHT,
  ORANGE,
  PALE,
  path,
  PINE,
  TEAL,
  WHITE,
} from './shapes'

const GREY = '#d8d8d8'
const LEATHER = '#7f4c05'

/** The hair behind the head, and the hair over it. The head's centre is the origin. */
const HAIR = {
  // The first string goes behind the torso and the second over the face. An empty first string
  // keeps the pair in order.
  short: (colour: string) => [
    '',
    path('M-19-1c-4-16 8-23 21-22 10 0 19 6 17 22-4-2-6-6-7-10-8 1-14 0-21-3-1 7-5 11-10 13Z', colour),
  ],
  // The back piece reaches 32 below the head's centre, to about y -128 on an adult, where the
  // torso covers its ends.
  long: (colour: string) => [
    path('M-21-4c-3 14-7 24-6 36 12 6 42 6 54 0 1-12-3-22-6-36Z', colour),
    path('M-21 3c-3-18 7-26 21-26s24 8 21 26c-3-8-8-14-14-16-7 6-16 9-23 8-2 2-4 5-5 8Z', colour),
  ],
  bun: (colour: string) => [
    circle(0, -26, 9.5, colour),
    path('M-19 1c-3-15 6-23 19-23s22 8 19 23c-8-3-15-7-19-14-4 7-11 11-19 14Z', colour),
  ],
  bunches: (colour: string) => [
    circle(-22, 0, 8.5, colour) + circle(22, 0, 8.5, colour),
    path('M-19 0c-2-15 6-22 19-22s21 7 19 22c-5-2-8-7-9-11-7 2-13 2-20 0-1 4-4 9-9 11Z', colour),
  ],
  thin: (colour: string) => ['', line('M-17-3c0-5 2-8 4-10M17-3c0-5-2-8-4-10', colour, 6)],
  cap: (colour: string) => [
    '',
    path('M-18.5-1v-8h37v8c-3-1-4-4-4-7h-29c0 3-1 6-4 7Z', colour) +
      path('M-19-9c0-12 8-19 19-19s19 7 19 19Z', GREEN) +
      line('M-19-9h36c6 0 9-1 12-4', '#087351', 4.5) +
      path('M0-23c2.5 3 4 5 4 7a4 4 0 0 1-8 0c0-2 1.5-4 4-7Z', WHITE),
  ],
}

type Look = {
  skin: string
  hair: keyof typeof HAIR
  garb: 'shirt' | 'uniform' | 'kurta' | 'saree' | 'coat'
  top: string
  sleeve: string
  bottom: string
  isOld?: boolean
  isChild?: boolean
  hasGlasses?: boolean
  hasBeard?: boolean
}

/**
 * `as const` keeps `garb` as the literal 'uniform'; as a plain string it would fail the check
 * against `Look` below.
 */
const uniform = { garb: 'uniform', top: GREEN, sleeve: LEAF, bottom: INK } as const

const CAST = {
  collector: { ...uniform, skin: '#c98a5e', hair: 'cap' },
  nurse: { ...uniform, skin: '#a86a42', hair: 'bun' },
  scientist: {
    skin: '#8d5534',
    hair: 'bun',
    garb: 'coat',
    top: WHITE,
    sleeve: '#eff7f6',
    bottom: PINE,
    hasGlasses: true,
  },
  doctor: {
    skin: '#c98a5e',
    hair: 'short',
    garb: 'coat',
    top: WHITE,
    sleeve: '#eff7f6',
    bottom: INK,
    hasBeard: true,
  },
  mother: { skin: '#b9744a', hair: 'long', garb: 'kurta', top: ORANGE, sleeve: GOLD, bottom: WHITE },
  father: {
    skin: '#a86a42',
    hair: 'short',
    garb: 'shirt',
    top: '#85c4b7',
    sleeve: '#6ab2a0',
    bottom: '#3c3c3c',
    hasBeard: true,
  },
  youngWoman: { skin: '#d9a074', hair: 'long', garb: 'kurta', top: CORAL, sleeve: '#ff8f63', bottom: INK },
  youngMan: { skin: '#c98a5e', hair: 'short', garb: 'shirt', top: TEAL, sleeve: PINE, bottom: INK },
  grandmother: {
    skin: '#b9744a',
    hair: 'bun',
    garb: 'saree',
    top: PINE,
    sleeve: '#2f6358',
    bottom: PINE,
    isOld: true,
  },
  grandfather: {
    skin: '#c98a5e',
    hair: 'thin',
    garb: 'kurta',
    top: TEAL,
    sleeve: PINE,
    bottom: WHITE,
    isOld: true,
    hasGlasses: true,
  },
  girl: {
    skin: '#a86a42',
    hair: 'bunches',
    garb: 'kurta',
    top: CORAL,
    sleeve: CORAL,
    bottom: '#a86a42',
    isChild: true,
  },
} satisfies Record<string, Look>

export type Character = keyof typeof CAST

/** Elbow and hand, from the shoulder: x away from the body, y down. */
type Arm = [elbowX: number, elbowY: number, handX: number, handY: number]

/**
 * A negative hand x reaches inwards. For `chest` the right hand lands at 19 - 16 = 3, just past
 * the middle, and the left hand at -3.
 */
export const ARMS = {
  down: [7, 27, 8, 54],
  wave: [20, 18, 30, -14],
  show: [16, 24, 44, 14],
  raise: [14, -22, 18, -52],
  hip: [18, 24, 4, 46],
  chest: [8, 30, -16, 18],
  carry: [10, 30, 6, 28],
  lap: [8, 30, -10, 48],
  hold: [12, 28, 22, 4],
  around: [22, 6, 46, 8],
  chin: [8, 30, -12, -10],
} satisfies Record<string, Arm>

type Pose = {
  /** As the viewer sees them. */
  left?: Arm
  right?: Arm
  isSeated?: boolean
  isResting?: boolean
  /** Drawn over the body and under the hands. Its origin lies between the shoulders. */
  holding?: string
}

const SHOULDER = { x: 19, y: -122 }
/**
 * Lowers head, torso, arms and held object together. The legs stay out of it, so the shoes remain
 * on the ground.
 */
const SITTING_DROP = 30

/** A person who faces us, some 185 high. The origin lies between the feet. */
export function person(character: Character, pose: Pose = {}): string {
  // The wider type is needed because `satisfies` keeps each entry's own shape, in which optional
  // fields such as `isChild` may not exist.
  const look: Look = CAST[character]
  const { left = ARMS.down, right = ARMS.down, isSeated, isResting, holding = '' } = pose
  // A child's head grows by 1.3 before the whole figure shrinks to 0.6, so its radius goes from 18
  // to 23.4 to about 14. That leaves it large for the body.
  const [behind = '', face = ''] = head(look, isResting).map(part =>
    look.isChild ? at(0, -165, 1.3, part) : at(0, -160, 1, part),
  )
  const arms = [arm(look, left, -1), arm(look, right, 1)]
  // The held object goes between limbs and hands, so that fingers close over it while the arms
  // stay behind it.
  const body = at(
    0,
    isSeated ? SITTING_DROP : 0,
    1,
    behind,
    torso(look, isSeated),
    face,
    ...arms.map(({ limb }) => limb),
    at(0, SHOULDER.y, 1, holding),
    ...arms.map(({ hand }) => hand),
  )
  return at(0, 0, look.isChild ? 0.6 : 1, legs(look, isSeated), body)
}

function head({ skin, hair, isOld, hasBeard, hasGlasses }: Look, isResting?: boolean) {
  const [behind, over = ''] = HAIR[hair](isOld ? GREY : NIGHT)
  // Conditions that don't hold leave `false` or `undefined` in the list, which the filter below
  // removes before joining. The glasses' arcs end 0.1 away from their start, because SVG leaves
  // out an arc whose two ends are the same.
  const features = [
    line('M-18 3h36', skin, 8) + circle(0, 0, 18, skin),
    hasBeard && path('M-18 2c1 12 8 18 18 18s17-6 18-18c-3 3-5 5-9 4-6-2-12-2-18 0-4 1-6-1-9-4Z', NIGHT),
    over,
    isResting ? line('M-9.5 0q3 3 6 0m7 0q3 3 6 0', NIGHT, 1.8) : line('M-6.5-.5v1M6.5-.5v1', NIGHT, 2.9),
    hasBeard ? line('M-4.5 10q4.5 3 9 0', WHITE, 2) : line('M-5.5 8q5.5 4.5 11 0', '#4a2513', 2),
    !hasBeard && faint(0.3, circle(-11, 6, 3, CORAL), circle(11, 6, 3, CORAL)),
    hasGlasses && line('M-1 0a6 6 0 1 0 0 .1M1 0a6 6 0 1 1 0 .1M-1-1h2', isOld ? INK : ORANGE, 1.6),
  ]
  return [behind ?? '', features.filter(Boolean).join('')]
}

function torso({ garb, top, skin }: Look, isSeated?: boolean) {
  // Seated, every garb ends at the same height and the legs show the rest. A new garb needs an
  // entry here and in `trim`.
  const length = isSeated ? 58 : { shirt: 56, uniform: 56, kurta: 82, coat: 80, saree: 114 }[garb]
  const flare = length > 60 ? 7 : 2
  // The hem lies at `length` - 122: a kurta of 82 ends at y -40 and, with a flare of 7, spans -30
  // to 30.
  const cloth = path(
    `M-23-122c2-10 10-14 23-14s21 4 23 14l${flare} ${length - 5}q0 5-5 5H${-18 - flare}q-5 0-5-5Z`,
    top,
  )
  const neck = line('M0-146v11', skin, 12)
  const trim = {
    shirt: neck + faint(0.25, line('M0-126v56', NIGHT, 1.5)),
    kurta:
      neck +
      faint(0.55, line(`M-9-134q9 14 18 0M${-19 - flare} ${length - 130}h${38 + 2 * flare}`, WHITE, 2)),
    saree:
      neck +
      path('M-14-135c6 24 22 42 41 52l-3-36-12-16Z', GOLD) +
      line(`M-22 ${length - 134}q22 7 44 0`, GOLD, 3),
    coat:
      path('M-11-135h22L0-108Z', GREEN) +
      neck +
      line('M-12-135 0-106l12-29M0-104v38', PALE, 3) +
      line('M9-98h10', ORANGE, 3),
    uniform:
      neck +
      line('M-9-135 0-123l9-12', MINT, 3.5) +
      line('M0-121v12', INK, 2) +
      box(-8, -109, 16, 20, 3, WHITE) +
      circle(0, -102, 3.5, GOLD) +
      line('M-4-94h8', TEAL, 2),
  }
  return cloth + trim[garb]
}

function legs({ bottom, garb }: Look, isSeated?: boolean) {
  const shoes = path(
    'M-25 0c0-8 4-11 10-11h12V0Zm50 0c0-8-4-11-10-11H3V0Z',
    garb === 'uniform' ? WHITE : LEATHER,
  )
  // Trousers start at -72, above a shirt's hem at -66, so no gap shows at the waist.
  if (!isSeated) return path('M-21-72h42l1 62H4L1-56h-2L-4-10h-18Z', bottom) + shoes
  if (garb === 'saree') return box(-29, -46, 58, 39, 8, bottom) + line('M-24-15h48', GOLD, 3) + shoes
  return line('M-12-34v18M12-34v18', bottom, 18) + box(-27, -48, 54, 22, 11, bottom) + shoes
}

function arm({ skin, sleeve, garb }: Look, [elbowX, elbowY, handX, handY]: Arm, side: 1 | -1) {
  // `side` mirrors x only. Pairs turn into text as `26,-95`, which path data accepts as a point.
  const point = (x: number, y: number) => [side * (SHOULDER.x + x), SHOULDER.y + y] as const
  const [shoulder, elbow, hand] = [point(0, 0), point(elbowX, elbowY), point(handX, handY)]
  const forearm = line(`M${elbow} ${hand}`, garb === 'coat' ? sleeve : skin, garb === 'coat' ? 13 : 10.5)
  // The circle's radius is half the sleeve's width, which rounds off the elbow. The hand is
  // returned apart so that something can be drawn beneath it.
  return {
    limb: line(`M${shoulder} ${elbow}`, sleeve, 14.5) + forearm + circle(...elbow, 7.25, sleeve),
    hand: circle(...hand, 6.5, garb === 'coat' ? LEAF : skin),
  }
}
