/*
 * Checks how the reader of the page's document settles loosely shaped input, namely aliases from
 * two fields and lists of tests in several forms.
 */
import { asProductPageData } from '@/features/product-page/productPageData'

// A filled `testAlias` wins, also as a bare text. Otherwise `alsoKnownAs` is split at its commas,
// and the space in " FBC" stays.
test.each([
  [{ testAlias: ['CBC'], alsoKnownAs: 'Haemogram' }, ['CBC']],
  [{ testAlias: 'CBC', alsoKnownAs: 'Haemogram' }, ['CBC']],
  [{ testAlias: [], alsoKnownAs: 'CBC, FBC,Haemogram' }, ['CBC', ' FBC', 'Haemogram']],
  [{ testAlias: '', alsoKnownAs: 'CBC' }, ['CBC']],
  [{ testAlias: [], alsoKnownAs: '' }, undefined],
])('the aliases of %j', (productInformation, aliases) =>
  expect(
    asProductPageData({ productData: { productInformation } })?.productData?.productInformation?.testAlias,
  ).toEqual(aliases),
)

// The unusable 7 is dropped, broken JSON gives an empty list, and null stays undefined.
test.each([
  [
    [{ testName: 'Iron' }, 'Zinc', 7],
    ['Iron', 'Zinc'],
  ],
  ['[{"testName":"Iron"}]', ['Iron']],
  ['[{"testName":', []],
  [null, undefined],
])('the included tests of %j', (tests, names) => {
  const { result } = asProductPageData({ result: { testsMetadata: tests, groupTests: tests } })!
  expect(result?.testsMetadata?.map(({ testName }) => testName)).toEqual(names)
  expect(result?.groupTests).toEqual(names)
})
