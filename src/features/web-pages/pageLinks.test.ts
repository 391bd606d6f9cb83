/*
 * Checks where a followed link leads, for pairs of an address and the page it stands on.
 */
import { settings } from '@/core/settings'
import { destinationOf } from '@/features/web-pages/pageLinks'

const COMPANY = `${settings.DOMAIN_HOST}/web-order/tracking`
const FOREIGN = 'https://journal.test'

// The test for files comes first and minds case, so report.PDF is a page. For phone numbers the
// page's origin decides.
test.each([
  ['https://velzin.test/terms', COMPANY, 'page'],
  ['https://velzin.test/report.pdf', COMPANY, 'otherApp'],
  ['https://velzin.test/report.PDF', COMPANY, 'page'],
  ['https://velzin.test/files/5?token=t', FOREIGN, 'otherApp'],
  ['file:///data/files/tokens', FOREIGN, 'nowhere'],
  ['intent://download#Intent;end', COMPANY, 'nowhere'],
  ['tel:9845012203', COMPANY, 'otherApp'],
  ['tel:9845012203', FOREIGN, 'nowhere'],
])('%s, followed on %s, leads to %s', (address, page, expected) =>
  expect(destinationOf(address, page)).toBe(expected),
)
