/*
 * Checks the finished animations as plain data, without playing them. Six are compared with a
 * fixed header and length; all nine are then searched for shared outlines, wrong parents and
 * misplaced masks.
 */
import { deliveringSampleToLab } from '@/features/active-orders/pictures/deliveringSampleToLab'
import { orderPlaced } from '@/features/active-orders/pictures/orderPlaced'
import { paymentPending } from '@/features/active-orders/pictures/paymentPending'
import { processingOrder } from '@/features/active-orders/pictures/processingOrder'
import { reportsReady } from '@/features/active-orders/pictures/reportsReady'
import { slotConfirmed } from '@/features/active-orders/pictures/slotConfirmed'
import { sparkles } from '@/features/active-orders/pictures/sparkles'
import { tervoOnTheWay } from '@/features/active-orders/pictures/tervoOnTheWay'
import { unpaidReports } from '@/features/active-orders/pictures/unpaidReports'

const HEADER = { v: '5.7.5', fr: 100, ip: 0, w: 500, h: 500, nm: 'Comp 1', ddd: 0 }

test.each([
  [orderPlaced, 300],
  [slotConfirmed, 210],
  [tervoOnTheWay, 300],
  [deliveringSampleToLab, 400],
  [processingOrder, 600],
  [reportsReady, 300],
])('picture %# lasts as long as agreed', (picture, op) => {
  expect(picture).toMatchObject({ ...HEADER, op })
})

/**
 * The few Lottie fields read here: `ty` is the kind, `ks` holds a path's geometry, `ind` is a
 * layer's number and `parent` the number of the layer it moves with. `td` marks a mask, `tt` a
 * layer that is shown through one.
 */
type Drawn = { ty?: string; ks?: object; ind?: number; parent?: number; td?: number; tt?: number }

/** Everything in a document that could be a layer or a shape. */
const partsOf = (value: unknown): Drawn[] =>
  typeof value === 'object' && value !== null ? [value, ...Object.values(value).flatMap(partsOf)] : []

/**
 * The keys become test titles. A new picture has to be added here by hand to be checked.
 */
const ALL = {
  orderPlaced,
  slotConfirmed,
  tervoOnTheWay,
  deliveringSampleToLab,
  processingOrder,
  reportsReady,
  paymentPending,
  unpaidReports,
  sparkles,
}

test('no two things share an outline, which a player may rewrite', () => {
  const outlines = partsOf(ALL).flatMap(({ ty, ks }) => (ty === 'sh' ? partsOf(ks) : []))
  // Keeps the test from passing on an empty list if the search finds no paths.
  expect(outlines.length).toBeGreaterThan(100)
  // A Set compares objects by identity, so equal outlines pass as long as each was built anew.
  // Shapes that are used twice are therefore functions, not constants.
  expect(new Set(outlines).size).toBe(outlines.length)
})

test.each(Object.entries(ALL))(
  '%s: each layer’s parent is in the same list, and each mask stands before its layer',
  (_, { layers, assets }) => {
    // Layers of a nested composition live in `assets`, and parent numbers count within one list,
    // so the lists are checked separately.
    for (const list of [layers, ...assets.map(asset => asset.layers)] as Drawn[][]) {
      const places = list.map(layer => layer.ind)
      for (const [index, { ind, parent, tt }] of list.entries()) {
        if (parent !== undefined) expect(places.filter(place => place !== ind)).toContain(parent)
        // Works both ways: a mask needs a masked layer right after it, and a masked layer needs a
        // mask right before it. Elsewhere both sides are undefined, also for the first layer,
        // which has none before it.
        expect(list[index - 1]?.td).toBe(tt)
      }
    }
  },
)
