/*
 * Checks the query text and the limit that bannerApiQuery builds from a page's banners.
 */
import type { Banner } from '@/core/config/documents/pages/sectionConfig'
import { bannerApiQuery } from '@/features/product-sections/marketingEntries'

const aTest = (productId?: string | number): Banner => ({ type: 'test', productId })
const aCheckup = (productId: string | number): Banner => ({ type: 'checkup', productId })

// The limit counts the pieces of the query. Ids become text before duplicates are dropped, so 7
// and '7' are one test, but checkup 7 counts separately: 2 in all.
test.each([
  [
    'checkups first',
    [aTest(139), aCheckup(1002), aCheckup('1005')],
    '&velzin_package_ids=1002&velzin_package_ids=1005&velzin_test_ids=139',
    3,
  ],
  [
    'an id once, as text or number',
    [aTest(7), aTest('7'), aCheckup(7)],
    '&velzin_package_ids=7&velzin_test_ids=7',
    2,
  ],
  ['an id can’t add to the request', [aTest('7&limit=900#')], '&velzin_test_ids=7%26limit%3D900%23', 1],
  ['nothing without id or kind', [aTest(), aTest(''), { productId: 7 }], '', 0],
])('the banners’ request: %s', (_name, banners, query, limit) =>
  expect(bannerApiQuery(banners)).toEqual({ query, limit }),
)
