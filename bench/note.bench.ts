/*
 * Types into a self note with ten photos, and notes what the typing costs. A banner opens the
 * screen, and then each of the two text fields is measured in turn, three times over.
 */
import { bannerTo } from '../e2e/support/homeWith'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { bench } from './support/bench'

const ROUNDS = 3

bench('a self note with ten photos', async ({ app, company, page, meter, note }) => {
  const [customer] = company.customers.get(KNOWN_NUMBERS.returning)!.members
  const photo = `${company.settings.MEDIA_HOST}/portraits/doctor.svg`
  // The query, from ?0 to ?9, makes ten different addresses out of one picture.
  const images = Array.from({ length: 10 }, (_, index) => `${photo}?${index}`)
  bannerTo(company, 'HealthProfileSelfNoteScreen', { customer, images })
  await app.open({ as: 'returning' })
  await page.getByRole('button', { name: 'Banner' }).click()
  const photos = page.getByRole('img', { name: /^Photo \d/ })
  await photos.last().waitFor()

  for (const field of ['Note', 'Title'])
    for (let round = 0; round < ROUNDS; round++) {
      // Takes the focus before the measurement, so that what the focus redraws isn't counted.
      await page.getByRole('textbox', { name: field }).click()
      const typing = await meter.measure(() => page.keyboard.type('Slept well ', { delay: 120 }))
      note(`typing in ${field}: photos redrawn`, await typing.redrawn(photos), { atMost: 0 })
      note(`typing in ${field}: longest frame (ms)`, typing.longestFrameMs, { atMost: 50 })
      note(`typing in ${field}: components drawn`, typing.components)
    }
})
