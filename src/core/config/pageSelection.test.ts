import type { ConfigUserType } from '@/core/config/documents/byUserAndCity'
import { pageLayout, selectByUserTypeAndCity, selectConfigUserType } from '@/core/config/pageSelection'
import { readDelivered } from '@/core/config/readDelivered'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import type { RootState } from '@/core/store/state'

test.each([
  [3, 'oldUser'],
  [0, 'newUser'],
  [undefined, 'newUser'],
  [-1, 'newUser'],
])('%p app orders: %s', (app_order_count, expected) => {
  const state = { user: { order_count_data: { app_order_count } } } as RootState
  expect(selectConfigUserType(state)).toBe(expected)
})

const delivered = (document: unknown) =>
  readDelivered({ HOMEPAGE_CONFIG: JSON.stringify(document) }).HOMEPAGE_CONFIG

const document = { oldUser: { default: { name: 'any' }, BLR: { name: 'BLR' }, MUM: null, NOA: 7 } }

test.each([
  ['a city of its own', document, 'BLR', { name: 'BLR' }],
  ['any other city', document, 'HYD', { name: 'any' }],
  ['a city emptied on purpose', document, 'MUM', {}],
  ['an entry of the wrong kind', document, 'NOA', { name: 'any' }],
  ['a code that every record inherits', document, 'constructor', { name: 'any' }],
  ['no default', { oldUser: { BLR: { name: 'BLR' } } }, 'HYD', {}],
  ['no such customers', { newUser: document.oldUser }, 'BLR', {}],
  ['no document', undefined, 'BLR', {}],
  ['no document but a text', 'broken', 'BLR', {}],
])('entry for %s', (_name, given, city, expected) => {
  expect(selectByUserTypeAndCity(delivered(given), 'oldUser', city)).toEqual(expected)
})

test('sections: enabled ones by order, in document order where equal, without a number last', () => {
  const section = (id: number, order?: unknown, enable: unknown = true) => ({ id, order, enable })
  const sections = [section(1, '0'), section(2, 2), section(3, 1), section(4, 1), section(5, 0, 'yes')]
  const entry = delivered({ newUser: { BLR: { sections } } })!.newUser!.BLR!
  const layout = pageLayout(entry)
  expect(layout.sections.map(({ id }) => id)).toEqual([3, 4, 2, 1])
  expect(entry.sections).toHaveLength(5)
  expect(pageLayout({})).toEqual({ sections: [] })
})

const homeKeys = (userType: ConfigUserType, city: string) =>
  pageLayout(selectByUserTypeAndCity(RemoteConfigDefaults.HOMEPAGE_CONFIG, userType, city)).sections.map(
    ({ key }) => key,
  )

test('a returning customer in Bengaluru sees the comparison before the orders, one in Mumbai none', () => {
  expect(homeKeys('oldUser', 'BLR')).toEqual([
    'AppUpdateSection',
    'CompareCheckups',
    'ActiveOrderSection',
    'BrandPrimaryS',
    'PreviouslyBookedSection',
    'CustomImageBannerSection',
    'MostBooked',
    'MasonryGridSection',
    'MostBooked',
    'IconGridSection',
    'ValuePropsSection',
    'LabSection',
    'BrandPrimaryXL',
    'BrandPrimaryS',
  ])
  expect(homeKeys('oldUser', 'MUM')).not.toContain('CompareCheckups')
  expect(homeKeys('newUser', 'HYD')).not.toContain('PreviouslyBookedSection')
})

const { HOMEPAGE_CONFIG, TESTS_CATEGORY_PAGE_CONFIG, CHECKUPS_CATEGORY_PAGE_CONFIG } = RemoteConfigDefaults
const layouts = Object.entries({
  HOMEPAGE_CONFIG,
  TESTS_CATEGORY_PAGE_CONFIG,
  CHECKUPS_CATEGORY_PAGE_CONFIG,
}).flatMap(([page, { newUser, oldUser }]) =>
  Object.entries({ newUser, oldUser }).flatMap(([userType, cities]) =>
    Object.entries(cities!).map(([city, layout]) => [`${page} ${userType} ${city}`, layout] as const),
  ),
)

/** These sections load only when they are near. The page tells them by their id. */
const LATE = ['MostBooked', 'MasonryGridSection', 'IconGridSection', 'ProductSectionWithFilters']

test.each(layouts)('%s: no two sections are mistaken for each other', (_name, layout) => {
  const { sections } = pageLayout(layout)
  const rows = sections.map(({ id, key, order }) => `${id} ${key} ${order}`)
  const lateIds = sections.filter(({ key }) => LATE.includes(key!)).map(({ id }) => id)
  expect(new Set(rows).size).toBe(rows.length)
  expect(new Set(lateIds).size).toBe(lateIds.length)
})
