import { expect } from '../e2e/support/app'
import { atRest } from '../e2e/support/sheets'
import { asTable, TEST_RECORDS } from '../e2e/support/storedCart'
import type { CartPatient } from '../src/features/cart/patients/newPatient'
import { bench } from './support/bench'

const TESTS = TEST_RECORDS.slice(0, 45)
const CHECKUP_IDS = [11, 12, 14, 15, 16]
const ROUNDS = 5
/** The sheet slides, or a toast does. */
const SLIDE_MS = 600

const patient = (index: number): CartPatient => ({
  id: `person-${index}`,
  memberId: '',
  name: `Person ${index + 1}`,
  age: 30 + index,
  gender: { label: 'Female', value: 'female' },
  relationship: '',
  testIds: TESTS.map(({ id }) => id),
  checkupIds: CHECKUP_IDS.map(String),
  errors: { name: '', age: '', gender: '', test: '' },
  isMemberAddedToCart: true,
  isOpen: false,
})

bench('a cart of 50 items for 8 patients', async ({ app, page, meter, note }) => {
  await app.open({
    as: 'returning',
    cart: TESTS.map(({ id }) => Number(id)),
    checkups: CHECKUP_IDS,
    kept: { patients: asTable(Array.from({ length: 8 }, (_, index) => patient(index))) },
  })
  await expect(page.getByText('45 Tests & 5 Checkups')).toBeVisible()
  const sheet = page.getByRole('dialog')
  const removers = sheet.getByRole('button', { name: /^Remove / })

  for (let round = 0; round < ROUNDS; round++) {
    const opening = await meter.measure(
      () => page.getByRole('button', { name: 'View details', exact: true }).tap(),
      {
        until: '[role=dialog] [role=heading]',
        thenMs: SLIDE_MS,
      },
    )
    note('the sheet starts to open (ms)', opening.shownAfterPressMs, { atMost: 100 })
    note('opening: frames a second', opening.framesPerSecond)
    note('opening: components drawn', opening.components)
    await atRest(sheet)

    const removal = await meter.measure(() => removers.nth(1).tap(), { thenMs: SLIDE_MS })
    note('removing: other rows redrawn', await removal.redrawn(removers.locator('../..')), { atMost: 0 })
    note('removing: longest frame (ms)', removal.longestFrameMs, { atMost: 50 })
    note('removing: components drawn', removal.components)
    note('removing: leads sent', removal.requests({ path: '/customer/lead/', method: 'POST' }), { atMost: 1 })

    await sheet.getByRole('button', { name: 'Hide details' }).tap()
    await expect(sheet).toBeHidden()
  }
})
