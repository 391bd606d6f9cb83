/*
 * Checks the catalogue's queries at both ends: the addresses they request and the products they
 * make of the answers. Each test dispatches endpoints on a fresh store against a server that gives
 * one fixed body to every request. Where the cart matters, the products also go through
 * `toCartItem`, which shows that ids, prices and discounts survive the whole way.
 */
import { productApi } from '@/core/api/productApi'
import { testsCheckupsSearchApi } from '@/core/api/testsCheckupsSearchApi'
import { testsCheckupsTaggingApi } from '@/core/api/testsCheckupsTaggingApi'
import { settings } from '@/core/settings'
import { toCartItem } from '@/features/cart/cartRecords'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'

const { getTagsInTagGroup, getProductsForTag } = testsCheckupsTaggingApi.endpoints
const { getSearchTestsCheckups, getSearchFrequentTestCheckups, getPreviouslyBookedTestCheckups } =
  testsCheckupsSearchApi.endpoints
const { getProductDetailsTest } = productApi.endpoints

const { API_HOST, CMS_API_HOST } = settings
const TAGGING = `${API_HOST}/tests_checkups_tagging`

/**
 * The new store has an empty query cache, so no result of an earlier test can stand in for a
 * request.
 */
function answering(body: unknown) {
  return { sent: pretendServer(() => [200, body]), dispatch: freshStore().dispatch }
}

// The search text is the exception: it is a ready-made piece of the query and goes in as it is, so
// its `%20` isn't encoded twice. A `product_type` of null is left out. Encoding doesn't change
// dots, so the id '..' is dropped instead, or it would lead one level up in the path.
test('values enter addresses encoded, and can’t change a path', async () => {
  const { sent, dispatch } = answering({})
  const booked = { city_code: 'BLR', limit: 10, offset: 0 }
  await dispatch(getTagsInTagGroup.initiate([2, 'BLR']))
  await dispatch(getProductsForTag.initiate(['7&limit=1', 'B R', 50, 0]))
  await dispatch(
    getSearchTestsCheckups.initiate({
      city_code: 'B&R',
      search_substring: '&velzin_test_ids=a%20b',
      limit: 1,
    }),
  )
  await dispatch(getPreviouslyBookedTestCheckups.initiate({ ...booked, product_type: null }))
  await dispatch(getPreviouslyBookedTestCheckups.initiate({ ...booked, product_type: 'test' }))
  await dispatch(getProductDetailsTest.initiate({ cityCode: 'BLR', type: 'checkup', productId: '../1?x' }))
  await dispatch(getProductDetailsTest.initiate({ cityCode: 'BLR', type: 'test', productId: '..' }))
  expect(sent.map(({ address }) => address)).toEqual([
    `${TAGGING}/tag_group/?tag_group_id=2&city_code=BLR&limit=10&offset=0`,
    `${TAGGING}/products/?tag_id=7%26limit%3D1&city_code=B%20R&limit=50&offset=0`,
    `${API_HOST}/customer/tests?city_code=B%26R&velzin_test_ids=a%20b&limit=1`,
    `${API_HOST}/customer/previously-booked/?city_code=BLR&limit=10&offset=0`,
    `${API_HOST}/customer/previously-booked/?city_code=BLR&limit=10&offset=0&product_type=test`,
    `${CMS_API_HOST}/product_page/package_pdp/BLR/..%2F1%3Fx`,
    `${CMS_API_HOST}/product_page/test_pdp/BLR/`,
  ])
})

/**
 * The test and the package share the public id 9 on purpose: only the kind in the keys 'test9' and
 * 'checkup9' keeps them apart.
 */
const zinc = { id: 1, masterTestId: 2, velzinTestId: 9, testName: 'Zinc', consumerPrice: 400 }
const plan = { id: 3, masterPackageId: 4, velzinPackageId: 9, packageName: 'Plan', consumerPrice: 900 }

test('named products are found by kind and public id, and reach the cart under their master ids', async () => {
  const notOffered = { id: 5, velzinTestId: 5, testName: 'Soon', status: 2, consumerPrice: 300 }
  const { dispatch } = answering({
    tests: [{ ...zinc, strikeOffPrice: 500 }, notOffered],
    packages: [{ ...plan, totalTestsPrice: 1800, testsMetadata: [{ isFastingRequired: 1 }, {}] }],
  })
  const { data = {} } = await dispatch(
    getSearchTestsCheckups.initiate({ city_code: 'BLR', search_substring: '', limit: 3 }),
  )
  expect(Object.keys(data)).toEqual(['checkup9', 'test9'])
  // The plan costs 900 instead of 1800, hence 50 percent. Its two metadata entries give two tests,
  // and one that needs fasting is enough for the whole plan.
  expect(Object.values(data).map(toCartItem)).toMatchObject([
    {
      id: '4',
      velzinPackageId: '9',
      price: 1800,
      discountPercentage: 50,
      noOfTests: 2,
      isFastingRequired: true,
    },
    { id: '2', velzinTestId: '9', price: 500, discountedPrice: 400, discounted: true },
  ])
})

// Here products keep their own `id`, not the master id. The strike-off price of 300 is below the
// 400 to be paid, so it is ignored and no discount is shown. An unknown group gives an empty list,
// not an error.
test.each([
  ['masterTest', [{ id: '1', price: 400, discounted: false, noOfTests: 1 }]],
  ['masterPackage', [{ id: '3', title: 'Plan', price: 900 }]],
  ['other', []],
])('the most booked of the group %s', async (group_by, products) => {
  const { dispatch } = answering({ tests: [{ ...zinc, strikeOffPrice: 300 }], packages: [plan] })
  const { data } = await dispatch(getSearchFrequentTestCheckups.initiate({ city_code: 'BLR', group_by }))
  expect(data?.products).toMatchObject(products)
})

test('a tag’s products that can’t be sold are left out, and a missing list stays missing', async () => {
  const sound = { id: 7, velzinId: 70, name: 'Zinc', type: 'test', netPrice: 500, consumerPrice: 450 }
  // An empty entry, a price that isn't a number and an unknown type are dropped one by one,
  // without losing the sound product. That one costs 450 instead of 500, hence 10 percent.
  const products = [null, { ...sound, consumerPrice: 'free' }, { ...sound, type: 'gift' }, sound]
  const { data } = await answering({ products }).dispatch(getProductsForTag.initiate([1, 'BLR']))
  expect(data?.products?.map(toCartItem)).toMatchObject([
    { id: '7', velzinTestId: '70', discountPercentage: 10 },
  ])

  // With an empty answer the products stay undefined, which differs from a tag that has none,
  // while the tag group falls back to an empty list.
  const { dispatch } = answering(null)
  expect((await dispatch(getProductsForTag.initiate([1, 'BLR']))).data?.products).toBeUndefined()
  expect((await dispatch(getTagsInTagGroup.initiate([1, 'BLR']))).data?.first_tag_related_products).toEqual(
    [],
  )
})
