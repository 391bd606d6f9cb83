/*
 * Takes customers from the cart to a held slot, for one visit, several visits, an instant visit,
 * or an order that needs no slot at all. The clock starts at 01:30 on Saturday 5 January in India.
 * Choices are made on the screen and then compared with the company's log, which tells the locked
 * times in UTC and the days that were asked for. Several tests clear the log halfway, so that what
 * follows is counted alone. Going back from the summary shows whether a held slot is kept or
 * released.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect } from '../support/app'
import { button } from '../support/button'
import { leaveMemberDetails, openMemberDetails, stepButton } from '../support/memberDetailsSteps'
import { atRest } from '../support/sheets'
import {
  choice,
  confirm,
  DAY_PLAN,
  daysAsked,
  instantCard,
  ITEMS,
  lastLock,
  LOCK,
  lockedTimes,
  openSlots,
  summary,
  test,
  cartWithAddress,
  NOW,
} from './slotSteps'

// At the start it is still Friday in New York. Both runs expect the same days and times, so the
// screen must go by India's clock and not the phone's.
for (const timezoneId of ['Asia/Kolkata', 'America/New_York'])
  test.describe(`on a small phone set to ${timezoneId}`, () => {
    test.use({ timezoneId, viewport: { width: 320, height: 640 } })

    test('a new customer goes from the cart to a held slot at nine in India', async ({
      app,
      company,
      page,
    }) => {
      // She gave only her name, on an earlier day.
      await page.request.post(`${company.settings.API_HOST}/customer/`, {
        headers: { Authorization: `Bearer ${company.signIn(KNOWN_NUMBERS.new).access}` },
        data: { first_name: 'Nila' },
        failOnStatusCode: true,
      })
      await openMemberDetails(app, {
        as: 'new',
        now: NOW,
        ...cartWithAddress([ITEMS.fasting, ITEMS.afterMeal]),
      })
      await page.getByRole('textbox', { name: 'Age' }).fill('29')
      await page.getByRole('radio', { name: 'Female' }).click()
      await leaveMemberDetails(page)

      await expect(page.getByRole('heading', { name: 'When shall we collect your sample?' })).toBeVisible()
      await expect(choice(page, 'Saturday 05 JAN')).toBeChecked()
      await choice(page, '09:00 AM').click()
      const time = page.getByText('5th Jan | 09:00 AM')
      await expect(time).toBeVisible()
      // The height stands for the number of lines: text that wraps would be taller than 24 pixels.
      expect((await time.boundingBox())?.height, 'one line, on the narrowest phone too').toBeLessThan(24)
      await confirm(page)
      expect(lockedTimes(company)).toEqual(['05T03:30'])
      const singleDays = company.log.find({ path: '/task/public/available/slot/' })
      // One request, for the fifth: a date taken from the New York phone would be the fourth.
      expect(singleDays.map(({ query }) => new URLSearchParams(query).get('request_date'))).toEqual([
        '2030-01-05',
      ])
    })
  })

test('two visits are filled automatically, stay held on a look back, and are released for another time', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app, [ITEMS.fasting, ITEMS.afterMeal])
  await expect(page.getByRole('heading', { name: '2 Collections Required' })).toBeVisible()
  // With two visits no time is chosen in advance, so pressing on without a choice only brings a
  // message.
  await button(page, 'Select Next Slot').click()
  await expect(page.getByText('Please select a slot!!')).toBeVisible()

  await choice(page, 'Sunday 06 JAN').click()
  await choice(page, '09:00 AM').click()
  // The second tap must not skip a visit or fill one twice; the two rows below show that.
  await button(page, 'Select Next Slot').dblclick()
  await expect(page.getByText('Remaining 1 slot has been auto selected')).toBeVisible()
  const rows = page.getByRole('button', { name: /Jan 06, 2030/ })
  await expect(rows).toHaveText([/^09:00 AM/, /^11:00 AM/])
  await expect(rows.last()).toBeDisabled()
  await confirm(page)
  // 09:00 and 11:00 in India are 03:30 and 05:30 in UTC.
  expect(lockedTimes(company)).toEqual(['06T03:30', '06T05:30'])
  // Opening the screen asked for Saturday, and her choice for Sunday. Filling the second visit
  // cost no request.
  expect(daysAsked(company)).toEqual(['05', '06'])

  // The app releases chosen slots before it locks new ones. It doesn't wait for the answer.
  await expect.poll(() => company.log.find({ ...LOCK, method: 'PATCH' })).toHaveLength(1)
  // The release was awaited above. If the log were cleared sooner, a late release could land in it
  // and spoil the counts below.
  company.log.clear()
  await button(page, 'Back, Review your order').click()
  // On the way back only the day of the held slots is asked for, not Saturday again.
  await expect.poll(() => daysAsked(company)).toEqual(['06'])
  await expect(rows).toHaveText([/^09:00 AM/, /^11:00 AM/])
  // Searches by path alone, and so finds both locks (POST) and releases (PATCH).
  const locksAndReleases = () => company.log.find({ path: LOCK.path })
  await confirm(page)
  expect(locksAndReleases()).toEqual([])

  await button(page, 'Back, Review your order').click()
  await rows.first().click()
  await choice(page, '10:00 AM').click()
  await button(page, 'Select Next Slot').click()
  await confirm(page)
  // The token differs from run to run, so any string will do. Both old slots must be given back in
  // a single request.
  const held = { token: expect.any(String), is_available: true }
  await expect
    .poll(() => company.log.find({ ...LOCK, method: 'PATCH' }).map(({ json }) => json))
    .toMatchObject([[held, held]])
  // Moving the first visit from nine to ten moves the second along, from eleven to twelve: 06:30
  // in UTC.
  expect(lockedTimes(company)).toEqual(['06T04:30', '06T06:30'])
})

test('a time whose last medic she holds stays hers while she looks at other days', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app)
  await choice(page, '11:00 AM').click()
  await confirm(page)
  company.log.clear()
  await button(page, 'Back, Review your order').click()
  await expect(choice(page, '11:00 AM')).toBeChecked()
  await choice(page, 'Sunday 06 JAN').click()
  await expect(page.getByText('Selected slot:')).toBeHidden()
  // The company may no longer offer this time to others, as her own lock took it. It must still be
  // shown as hers.
  await choice(page, 'Saturday 05 JAN').click()
  await expect(choice(page, '11:00 AM')).toBeChecked()
  await confirm(page)
  await expect(page.getByText('| 11:00 AM').last()).toBeVisible()
  // The slot is held already, so confirming it again sends neither a lock nor a release.
  expect(company.log.find({ path: LOCK.path })).toEqual([])
})

test('a double tap on an arrow of the days turns the page, and chooses no day there', async ({
  app,
  page,
}) => {
  await openSlots(app)
  await choice(page, 'Wednesday 09 JAN').click()
  await expect(choice(page, '09:00 AM')).toBeVisible()
  // The arrow comes and goes until the strip has reached its last day.
  await expect(choice(page, 'Friday 11 JAN')).toBeInViewport({ ratio: 1 })
  const arrow = button(page, 'Earlier days')
  // The place is measured while the arrow is there. Both taps go to this point, since a click on
  // the button itself would wait for it once it is hidden.
  const { x, y, width, height } = (await arrow.boundingBox())!
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  // For the app, hardly any time passes between the taps, even if this machine takes long to scroll.
  await page.clock.pauseAt('2030-01-04T21:00:00Z')
  await tap()
  await page.clock.runFor(20)
  await expect(choice(page, 'Saturday 05 JAN')).toBeInViewport({ ratio: 1 })
  // Together with the 20 ms above, 120 ms pass for the app between the taps. The arrow is gone by
  // then, so the second tap falls on whatever lies beneath it.
  await page.clock.runFor(100)
  await expect(arrow).toBeHidden()
  await tap()
  // The clock runs again, so that a wrongly chosen day would have time to show.
  await page.clock.resume()
  await expect(choice(page, 'Wednesday 09 JAN')).toBeChecked()
})

test('three visits are chosen by hand, and only the first costs a request', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app, [ITEMS.fasting, ITEMS.afterMeal, ITEMS.urine24])
  await button(page, 'See Why?').click()
  const why = page.getByRole('dialog', { name: 'Why multiple collections?' })
  await atRest(why)
  await expect(why).toContainText('A 24-hour urine test needs a can')
  await button(page, 'Got it').click()
  await expect(why).toBeHidden()

  await choice(page, '06:00 PM').click()
  await button(page, 'Select Next Slot').click()
  // The second visit opens on Monday by itself, but without a time, which is why pressing on
  // brings a message below.
  await expect(choice(page, 'Monday 07 JAN')).toBeChecked()
  await expect(choice(page, 'Monday 07 JAN')).toBeInViewport()
  await app.expectAccessible()
  await button(page, 'Select Next Slot').click()
  await expect(page.getByText('Please select a slot for the current collection')).toBeVisible()
  await choice(page, 'Tuesday 08 JAN').click()
  await choice(page, '09:00 AM').click()
  await button(page, 'Select Next Slot').click()
  // Checked before the click, because the click would scroll the time into view by itself and hide
  // a strip that had stayed put.
  await expect(choice(page, '11:30 AM')).toBeInViewport({ ratio: 1 })
  await choice(page, '11:30 AM').click()
  await confirm(page)

  // Saturday 18:00, Tuesday 09:00 and Tuesday 11:30 in India, in the order of the visits.
  expect(lockedTimes(company)).toEqual(['05T12:30', '08T03:30', '08T06:00'])
  expect(lastLock(company).requested_collection_slots).toMatchObject([
    { collection_sequence: 1, skills: ['DROP'], slot_duration: 5 },
    { collection_sequence: 2 },
    { collection_sequence: 3 },
  ])
  // Monday and Tuesday were shown for the later visits without being asked for.
  expect(daysAsked(company)).toEqual(['05'])
})

test('the instant slot is locked alone; another time it is given up for chips', async ({
  app,
  company,
  page,
}) => {
  await openSlots(app, [ITEMS.fasting, ITEMS.afterMeal])
  await expect(button(page, 'Select Next Slot')).toBeVisible()
  await instantCard(page).click()
  await expect(page.getByText(/^5th Jan \| 01:\d\d AM$/)).toBeVisible()
  await confirm(page)
  // The empty object matches any slot, but the list must have exactly one entry, although the cart
  // needs two visits.
  expect(lastLock(company)).toMatchObject({ on_demand_slot: true, requested_collection_slots: [{}] })

  company.log.clear()
  await button(page, 'Back, Review your order').click()
  await expect(instantCard(page)).toBeChecked()
  await confirm(page)
  expect(company.log.find(LOCK)).toEqual([])
  await button(page, 'Back, Review your order').click()
  await expect(instantCard(page)).toBeChecked()
  // Choosing a time gives up the instant slot, and the second visit has to be filled again.
  await choice(page, '09:00 AM').click()
  await expect(instantCard(page)).not.toBeChecked()
  await button(page, 'Select Next Slot').click()
  await confirm(page)
  expect(lastLock(company).on_demand_slot).toBe(false)
  expect(lockedTimes(company)).toEqual(['05T03:30', '05T05:30'])
})

test('the instant visit keeps its place while times are awaited', async ({ app, company, page }) => {
  company.faults.add({ ...DAY_PLAN, harm: { kind: 'slow', ms: 2_000 } })
  await openSlots(app, [ITEMS.fasting])
  // Read for the first time while the times are still on their way; the two seconds of delay leave
  // room for that.
  const place = async () => (await instantCard(page).boundingBox())!.y
  const firstPlace = await place()
  await expect(choice(page, '09:00 AM')).toBeVisible()
  // A precision of -1 allows a difference of less than 5 pixels: 400 and 404 pass, 400 and 406
  // don't.
  expect(await place(), 'once they are there').toBeCloseTo(firstPlace, -1)
  await choice(page, 'Sunday 06 JAN').click()
  // Makes sure that Saturday's times have gone, so that the place is measured while Sunday's are
  // awaited.
  await expect(choice(page, '09:00 AM')).toBeHidden()
  expect(await place(), 'on another day').toBeCloseTo(firstPlace, -1)
})

test('full days are passed over, and another address starts afresh', async ({ app, company, page }) => {
  // Passing undefined keeps the default cart, a single blood count.
  await openSlots(app, undefined, 'Electronic City')
  await expect(choice(page, 'Tuesday 08 JAN')).toBeChecked()
  await expect(choice(page, 'Monday 07 JAN')).toHaveCount(0)
  // The days are asked for one after another until one has a free time, and none after that.
  expect(daysAsked(company)).toEqual(['05', '06', '07', '08'])
  await expect(instantCard(page)).toHaveCount(0)

  // Changes the address on the map. This screen stays open below it.
  await page.getByRole('button', { name: /Electronic City/ }).click()
  await atRest(page.getByRole('dialog'))
  await page.getByRole('button', { name: 'Add New Address' }).click()
  await page.getByRole('textbox', { name: /^Search for area/ }).fill('Jayanagar')
  await page
    .getByRole('button', { name: /^Jayanagar/ })
    .first()
    .click()
  // The list of found places is closing.
  await expect(page.getByText(/Jayanagar.*, India$/).filter({ visible: true })).toHaveCount(1)
  await page.getByRole('button', { name: 'Enter Complete Address' }).click()
  await page.getByRole('textbox', { name: 'Address', exact: true }).fill('Third floor')
  await page.getByPlaceholder('Enter label (e.g. Office)').fill('Studio')
  await page.getByRole('button', { name: 'Save Address and Proceed' }).click()
  // Back on the first day, although the fifth was full at the old address: nothing of the old
  // search may remain.
  await expect(choice(page, 'Saturday 05 JAN')).toBeChecked()
  await expect(instantCard(page)).toBeVisible()
})

test('with no free day the way leads to support, or back', async ({ app, company, page }) => {
  await openSlots(app, undefined, 'Kengeri')
  await expect(page.getByRole('heading', { name: 'Slots unavailable' })).toBeVisible()
  // All seven days are tried before the app gives up.
  expect(daysAsked(company)).toHaveLength(7)
  await app.expectAccessible()

  // The wait starts before the press that opens the chat, or the new page could be missed.
  const chat = page.waitForEvent('popup')
  await button(page, 'Contact Support').click()
  await expect(await chat).toHaveURL(
    url => url.searchParams.get('text') === 'Hi, help me finding a slot in this location: Kengeri',
  )
  await (await chat).close()
  await button(page, 'Back').click()
  await expect(stepButton(page)).toHaveText('Select Slot')
  // Events may arrive late, so this polls. Their order doesn't matter, and others may be among
  // them.
  await expect
    .poll(() => app.eventsAt('mixpanel'))
    .toEqual(
      expect.arrayContaining([
        'app_complete_address',
        'manual_booking_cta_clicked',
        'no_slot_whatsapp_support_cta_clicked',
        'app_slot_screen_back_cta_clicked_nof',
      ]),
    )
})

test('an order that is scheduled by phone goes on without a slot, even where no day is free', async ({
  app,
  company,
  page,
}) => {
  // Two things meet here: an item that is scheduled by phone, and an address without a free day.
  // The first must win, or she would be stuck at the message that slots are unavailable.
  await openSlots(app, [ITEMS.stone], 'Kengeri')
  await expect(page.getByRole('heading', { name: "We'll call you to schedule your order" })).toBeVisible()
  await button(page, 'Review Order').click()
  await expect(summary(page)).toBeVisible()
  expect(company.log.find(LOCK)).toEqual([])
})
