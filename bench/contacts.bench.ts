import { button } from '../e2e/support/button'
import { atRest } from '../e2e/support/sheets'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

const ROUNDS = 5
const COUNT = 5_000
const FAMILY_NAMES = ['Rao', 'Menon', 'Gill', 'Shetty', 'Thomas', 'Kulkarni', 'Das']
/** The picture of the last contact, whose name alone has an "x". It shows when the search has found this contact. */
const PICTURE = 'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg" id="last"/%3E'

const CONTACTS = Array.from({ length: COUNT }, (_, index) => ({
  id: `more-${index}`,
  givenName: `Person ${index}`,
  middleName: '',
  familyName: index === COUNT - 1 ? 'Xavier' : FAMILY_NAMES[index % FAMILY_NAMES.length]!,
  numbers: [String(9_800_000_000 + index)],
  thumbnail: index === COUNT - 1 ? PICTURE : '',
}))

bench('choosing among 5,000 contacts', async ({ app, company, page, meter, note }) => {
  company.addressBook.more = CONTACTS
  await app.open({ as: 'returning' })
  await button(page, 'Account and settings').click()
  await button(page, 'Doctors').click()
  await button(page, 'Add New Doctor').click()
  await atRest(page.getByRole('dialog', { name: 'Add Your Doctor' }))
  await button(page, 'Choose from your contacts').click()
  await page.getByText('Person 1 Menon', { exact: true }).waitFor()

  for (let round = 0; round < ROUNDS; round++) {
    const scrolling = await meter.measure(() => scrollBy(page, 6_000))
    note('scrolling: frames a second', scrolling.framesPerSecond, { atLeast: 55 })
    note('scrolling: longest frame (ms)', scrolling.longestFrameMs)

    await page.getByPlaceholder('Search Contacts').focus()
    const typing = await meter.measure(() => page.keyboard.press('x'), { until: 'img[src*="last"]' })
    note('a typed letter shows its rows (ms)', typing.shownAfterPressMs, { atMost: 100 })
    note('a typed letter: components drawn', typing.components)
    await page.keyboard.press('Backspace')
  }
})
