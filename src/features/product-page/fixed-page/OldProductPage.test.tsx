/*
 * Renders the fixed product page with a stubbed configuration and checks which blocks, gaps and
 * booking texts reach the screen. `show` passes a raw product through the reader that also defines
 * the page's data type, mounts the page, and leaves the assertions to the global `screen`.
 * `BLOCKS` pairs the name of a switch with the texts its block brings, and it serves as the
 * yardstick both for single switches and for the empty document.
 */
import { fireEventAsync, screen } from '@testing-library/react-native'
import { productDetailConfig, type ProductDetailConfig } from '@/core/config/documents/productDetailConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import { redirectToWhatsapp } from '@/core/supportChat'
import { OldProductPage } from '@/features/product-page/fixed-page/OldProductPage'
import { asProductPageData } from '@/features/product-page/productPageData'
import { showScreen } from '@/testing/showScreen'

jest.mock('@/core/config/RemoteConfigContext')
jest.mock('@/core/supportChat')

/**
 * The prices work together: the page passes over the zero total and takes 500 as the full price,
 * and (500 - 400) / 500 gives the "20% Off" expected in `BLOCKS`. `groupTests` is JSON text on
 * purpose, and `requisite` holds an empty entry between its two bars.
 */
const LIVER = {
  id: 75,
  testName: 'Liver Function Test',
  testAlias: ['LFT', 'Liver Panel'],
  description: 'shows how the liver works.',
  numberOfParameters: 1,
  appTatInformation: { tat_string: '9 hours' },
  genderDescription: 'female',
  isFastingRequired: 1,
  sampleRequired: 'Blood, Saliva',
  requisite: 'No alcohol||Drink water',
  groupTests: '["Bilirubin","Albumin"]',
  totalTestsPrice: 0,
  strikeOffPrice: 500,
  consumerPrice: 400,
}

function show(result?: object, config: ProductDetailConfig = productDetailConfig) {
  // The defaults are spread first, so just the product page's own document changes from test to
  // test.
  const remoteConfig = { ...RemoteConfigDefaults, PRODUCT_DETAIL_CONFIG: config }
  jest.mocked(useRemoteConfig).mockReturnValue({ remoteConfig } as never)
  const route = { key: 'page', name: 'ProductPage', params: { type: 'test', productId: 75 } } as const
  const document = asProductPageData({ version: 'v1', result })!
  return showScreen(<OldProductPage route={route} productDetails={document} />, route)
}

const BLOCKS = {
  HeaderTitle: ['Liver Function Test'],
  HeaderAlternate: ['Also Known as LFT, Liver Panel'],
  HeaderDescription: ['Shows how the liver works.'],
  HeaderParameters: ['1 parameter', 'Reports within', '9 hours'],
  HeaderPreRequisites: ['10-12 hours of fasting required', 'Recommended for females'],
  SampleRequired: ['Blood', 'Saliva'],
  Requisite: ['No alcohol', 'Drink water'],
  TestInclude: ['Tests Included', '2 tests', 'Albumin'],
  FloatingBookButton: ['20% Off', 'Add to Cart'],
}
/**
 * Keeps the order of `BLOCKS` and drops the texts that are not on screen. Comparing the outcome
 * with one block's texts therefore also proves that the other blocks are hidden.
 */
const shownTexts = () =>
  Object.values(BLOCKS).flatMap(texts => texts.filter(text => screen.queryByText(text)))
const gaps = () => screen.queryAllByTestId('block-gap').length

test.each(Object.entries(BLOCKS))(
  '%s shows by its own switch, and a missing switch is off',
  async (name, texts) => {
    await show(LIVER, { [name]: { enable: true } })
    expect(shownTexts()).toEqual(texts)
    expect(gaps()).toBe(['SampleRequired', 'Requisite', 'TestInclude'].includes(name) ? 1 : 0)
  },
)

test('a document without a product shows no block, no gap and no way to book', async () => {
  await show(undefined)
  expect(shownTexts()).toEqual([])
  expect(gaps()).toBe(0)
})

test.each([
  ['no gender hides the fasting row too', { genderDescription: '' }, '10-12 hours of fasting required'],
  ['an empty list of tests does not fall back on the parameters', { testsMetadata: [] }, 'Albumin'],
  ['a checkup goes by its own name', { packageName: 'Liver Checkup' }, 'Liver Function Test'],
])('%s', async (_name, changes, hidden) => {
  await show({ ...LIVER, ...changes })
  expect(screen.queryByText(hidden)).toBeNull()
  // Samples, requisites and tests bring one gap each. An empty `testsMetadata` still counts as a
  // list there, so the number stays 3.
  expect(gaps()).toBe(3)
})

test('the chat with support begins with the product', async () => {
  await show(LIVER)
  await fireEventAsync.press(screen.getByText('Need Help?'))
  // The message is compared whole, including the two spaces before `product_id`.
  expect(redirectToWhatsapp).toHaveBeenCalledWith('Hi, I have a query related to test  product_id #75')
})
