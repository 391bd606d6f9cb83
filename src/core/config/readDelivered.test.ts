import { readDelivered } from '@/core/config/readDelivered'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import type { RemoteConfigKey } from '@/core/config/remoteConfigKeys'
import { isRecord } from '@/core/plainObjects'

const deliver = (key: string, document: unknown): unknown =>
  readDelivered({ [key]: JSON.stringify(document) })[key as RemoteConfigKey]

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value)
const partsOf = (value: unknown) => (typeof value === 'object' && value ? Object.entries(value) : [])

type Place = { path: string[]; value: unknown; holding: (other: unknown) => unknown }

/**
 * Every place in a value, and a function that returns a copy with another value there. Lists above the place have only
 * one entry in that copy.
 */
function placesIn(whole: unknown): Place[] {
  return partsOf(whole).flatMap(([name, value]) => {
    const holding = (other: unknown) => (isRecord(whole) ? { ...whole, [name]: other } : [other])
    const step = isRecord(whole) ? name : '0'
    const deeper = placesIn(value).map(place => ({
      path: [step, ...place.path],
      value: place.value,
      holding: (other: unknown) => holding(place.holding(other)),
    }))
    return [{ path: [step], value, holding }, ...deeper]
  })
}

const at = (value: unknown, path: string[]) =>
  path.reduce((part, name) => (part as Record<string, unknown> | undefined)?.[name], value)

const EVERY_KIND = [null, true, 4.1, '__proto__', ['a'], { a: 1 }]

/** The value that the app reads in place of a wrong kind, if it isn't "missing". */
function standIn(path: string, given: unknown): unknown {
  if (/User\.\w+$/.test(path) && given === null) return {}
  if (/(boldTextArray|variables)\.0$/.test(path)) return ''
  if (/\.params\.\w+$/.test(path) || (/\.tagGroup$/.test(path) && typeof given === 'string')) return given
  if (/\.productId$/.test(path) && typeof given === 'number') return given
}

describe.each(Object.entries(RemoteConfigDefaults))('%s', (key, builtIn) => {
  const document: unknown = JSON.parse(JSON.stringify(builtIn))

  test('a delivered copy loses nothing, not even a field of a later version', () => {
    const newer = { ...(document as object), later: [{ field: null }] }
    expect(deliver(key, newer)).toStrictEqual(newer)
  })

  test('a wrong kind reads as missing, wherever it stands', () => {
    // The cities' layouts repeat each other, so each place is tried only in the last layout that has it.
    const places = new Map(
      placesIn(document).map(place => [place.path.join('.').replace(/User\.\w+/, ''), place]),
    )
    const misread = [...places.values()].flatMap(({ path, value, holding }) =>
      EVERY_KIND.filter(given => kindOf(given) !== kindOf(value)).flatMap(given => {
        const place = path.join('.')
        const read = JSON.stringify(at(deliver(key, holding(given)), path))
        return read === JSON.stringify(standIn(place, given)) ? [] : `${place}: ${read}`
      }),
    )
    expect(places.size).toBeGreaterThan(0)
    expect(misread).toEqual([])
  })
})

test.each([[['a']], [4.1], ['text'], [true]])('%j is a document without fields', document => {
  expect(deliver('APP_UPDATE_CONFIG', document)).toEqual({})
})

test('a bold text of the wrong kind doesn’t hand its place to the next one', () => {
  const offering = (boldTextArray: unknown[]) => ({
    newUser: { BLR: { DiscountWidget: { data: [{ boldTextArray }] } } },
  })
  expect(deliver('HOMEPAGE_CONFIG', offering([15, '₹500']))).toEqual(offering(['', '₹500']))
})

test('a section of a later version keeps its row', () => {
  const document = {
    newUser: { BLR: { sections: [{ key: 'Stories', data: { title: 'New', stories: [1] } }] } },
  }
  expect(deliver('HOMEPAGE_CONFIG', document)).toEqual(document)
})
