/*
 * Checks where "Back" leads during a booking: from searches, products, slots, addresses and
 * members, and at last from a placed order. Most tests first reach a summary through the shared
 * steps, leave it by one of its edits or a link, and return by the screen's arrow and by the
 * phone's button. Several rounds often share one open app, so pages that one round leaves in the
 * history would surface in the steps back at the end. Where slots matter, the company's slot book
 * is compared as well.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { CartPatient } from '../../src/features/cart/patients/newPatient'
import { ageField, tickOf } from '../member-details/memberSteps'
import {
  expectTracking,
  newOrders,
  openSummary,
  openSummaryByPhone,
  payButton,
  trackingPage,
} from '../payment/summarySteps'
import { cartWithAddress, choice, confirm, ITEMS, LOCK, NOW, test } from '../slots/slotSteps'
import { type App, expect } from '../support/app'
import { button } from '../support/button'
import {
  leaveMemberDetails,
  memberCard,
  openMemberDetails,
  priced,
  stepButton,
} from '../support/memberDetailsSteps'
import { paymentSheet } from '../support/paymentSheet'
import { openProduct, productLink } from '../support/productPageSteps'
import { openSearch, resultCard, searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'

type World = { app: App; company: Company; page: Page }

/** The two ways back: the arrow on the screen, and the phone's button. */
const WAYS_BACK = {
  arrow: (page: Page) => page.getByRole('button', { name: /^Back/ }).click(),
  phone: (page: Page) => page.goBack(),
}

/** From the summary, one step after the other. */
async function goBackToMembers(page: Page) {
  // The slots have to be seen before the next step back. Two steps at once would hide a second
  // summary lying in between.
  await page.goBack()
  await expect(button(page, 'Confirm Slot')).toBeVisible()
  await page.goBack()
  // The label tells more than the place: "Review Order" means that a slot is still held, while
  // "Select Slot" would ask for a new one.
  await expect(stepButton(page)).toHaveText('Review Order')
}

/**
 * The search opens from the given card, so its last button puts the test into that member's cart.
 * Playwright looks a locator up when it is used, so card may be made before its member is on the
 * screen.
 */
async function addTest(page: Page, name: string, card = memberCard(page)) {
  await button(card, 'Add test / checkup').click()
  await searchField(page).fill(name)
  await page.getByRole('tab', { name: /^TESTS/ }).click()
  await button(resultCard(page, name), `Add ${name}`).click()
  await button(page, "Add to member's cart").click()
}

test('a product opened from a member’s search leads back to it, and the member stays chosen', async ({
  app,
  company,
  page,
}) => {
  const forArjun = button(page, "Add to member's cart")
  const arjun = memberCard(page, 'Member 1')
  await app.open({ as: 'returning', cart: [] })
  await openProduct(page, company, 'test', ITEMS.bloodCount)
  await button(page, 'Add to Cart').last().click()
  await button(page, 'Proceed').click()
  await button(page, 'No, create a new order').click()
  await tickOf(page, 'Arjun Nair').click()
  await button(arjun, 'Add test / checkup').click()
  await page.getByRole('tab', { name: /^TESTS/ }).click()
  // "Add to member's cart" is the proof that the search still knows whom it was opened for. Both
  // ways back have to keep that.
  for (const goBack of Object.values(WAYS_BACK)) {
    await button(resultCard(page, 'HbA1c'), 'View Details').click()
    await button(page, 'Share').waitFor()
    await goBack(page)
    await expect(forArjun).toBeVisible()
  }

  await button(resultCard(page, 'HbA1c'), 'View Details').click()
  await button(page, 'Cart, 1').click()
  await button(page.getByRole('dialog', { name: 'Your cart' }), 'Add test / checkup').click()
  await expect(forArjun).toBeVisible()
  await button(resultCard(page, 'HbA1c'), 'Add HbA1c').click()
  await forArjun.click()
  await expect(arjun.getByText('HbA1c')).toBeVisible()
  await expect(memberCard(page).getByText('HbA1c')).toBeHidden()

  // The detour through the product and the cart sheet must leave no page behind. One step back
  // from the members is the product where the booking began, and the next is Home.
  await page.goBack()
  await expect(button(page, 'Share')).toBeVisible()
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

test('a plan that is compared for a member is added for that member alone', async ({ app, page }) => {
  const picker = page.getByRole('dialog', { name: 'Full Body Checkup Plans' })
  async function addComparedPlan(counts: string) {
    await button(page, 'Compare').first().click()
    await atRest(picker)
    // Takes the first plan that isn't ticked yet, since the plan that the comparison started from
    // may be ticked already.
    await picker.getByRole('checkbox', { checked: false }).first().click()
    await button(page, 'Compare plans').click()
    await button(page, 'Add to Cart').first().click()
    await expect(page.getByText(counts)).toBeVisible()
  }
  await openMemberDetails(app)
  await tickOf(page, 'Arjun Nair').click()
  await button(memberCard(page, 'Member 1'), 'Add test / checkup').click()
  await page.getByRole('tab', { name: /^CHECKUPS/ }).click()
  await addComparedPlan('1 Test & 1 Checkup')
  await page.goBack()
  await button(page, 'View Details').first().click()
  await button(page, 'Share').waitFor()
  await addComparedPlan('1 Test & 2 Checkups')

  await button(page, "Add to member's cart").click()
  await expect(memberCard(page, 'Member 1').getByText('Vital Health Checkup').first()).toBeVisible()
  await expect(memberCard(page).getByText('Complete Blood Count')).toBeVisible()
  await expect(memberCard(page).getByText(/Health Checkup/)).toBeHidden()
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

test('every "Edit" of the summary leads back to it', async ({ app, page }) => {
  await openSummary(app)
  const tests = page.getByRole('dialog', { name: 'Meera Raghavan’s Cart' })
  const addresses = page.getByRole('dialog', { name: 'Where shall we collect your sample?' })
  // An edit ends by waiting for the place it opens. Without that, the step back could come too
  // early and leave the summary itself.
  const EDITS = {
    members: async () => {
      await button(page, 'Edit members').click()
      await priced(page)
    },
    tests: async () => {
      await page.getByRole('button', { name: /2 Tests/ }).click()
      await atRest(tests)
      await button(tests, 'Edit tests').click()
      await priced(page)
      await expect(tests).toBeHidden()
    },
    slots: async () => {
      await button(page, 'Edit slots').click()
      await expect(button(page, 'Confirm Slot')).toBeVisible()
    },
    address: async () => {
      await button(page, 'Edit address').click()
      await atRest(addresses)
      await button(addresses, 'Add New Address').click()
      await expect(page.getByRole('application', { name: 'Map' })).toBeVisible()
    },
  }
  for (const [name, edit] of Object.entries(EDITS))
    for (const [way, goBack] of Object.entries(WAYS_BACK))
      await test.step(`${name}, ${way}`, async () => {
        // Four edits by two ways make eight rounds in one open app. A summary opened on top of the
        // old one would pile up and be found by the steps back after the loop.
        await edit()
        await goBack(page)
        // This edit began in the sheet above the summary, so Back returns to the sheet first. One
        // more step closes it.
        if (name === 'tests') {
          await atRest(tests)
          await page.goBack()
          await expect(tests).toBeHidden()
        }
        await expect(payButton(page)).toBeVisible()
      })

  // Only one summary is left, and below it the steps that led to it.
  await goBackToMembers(page)
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

test('a product or a search that a link opens during a booking leads back to it', async ({
  app,
  company,
  page,
}) => {
  const LINKS = {
    search: { ROUTE: 'search', ACTION: 'navigate', activeTab: 'test' },
    product: productLink('test', ITEMS.fasting),
  }
  await app.open({ as: 'returning', now: NOW, ...cartWithAddress([ITEMS.bloodCount]) })
  // A search already lies below the booking when it starts. The link that opens a search later
  // must therefore come back to the summary, not to this earlier place.
  await openSearch(page, company, 'test')
  company.openLink(productLink('test', ITEMS.bloodCount))
  await button(page, 'Share').waitFor()
  await button(page, 'Proceed').click()
  await button(page, 'No, create a new order').click()
  await leaveMemberDetails(page)
  await confirm(page)

  for (const [name, link] of Object.entries(LINKS))
    for (const [way, goBack] of Object.entries(WAYS_BACK))
      await test.step(`${name}, ${way}`, async () => {
        company.openLink(link)
        // The link opens its page without a press in the app. Once the pay button is gone, the
        // step back is sure to start from that page.
        await expect(payButton(page)).toBeHidden()
        await goBack(page)
        await expect(payButton(page)).toBeVisible()
      })
  await goBackToMembers(page)
})

test('from the slots above a summary, both ways lead back to it, and its time is held until another is confirmed', async ({
  app,
  company,
  page,
}) => {
  await openSummary(app)
  // Fits 06:00 AM as well as 06:30 AM, so the test doesn't depend on which of them was held.
  const heldTime = page.getByText(/06:\d0 AM$/).last()
  const held = () => company.slotBook.heldBy(KNOWN_NUMBERS.returning).map(({ startsAt }) => startsAt)
  const before = held()
  for (const [way, goBack] of Object.entries(WAYS_BACK))
    await test.step(way, async () => {
      await button(page, 'Edit slots').click()
      // Choosing a time changes only the screen. Until "Confirm Slot" is pressed, the slot book
      // has to show the same times as before.
      await choice(page, '06:00 PM').click()
      await expect(page.getByText(/\| 06:00 PM$/)).toBeVisible()
      await goBack(page)
      await expect(payButton(page)).toBeVisible()
      await expect(heldTime).toBeVisible()
      expect(held()).toEqual(before)
    })

  // The old time is given up for the new one. If that fails, the summary has nothing left to sum up.
  for (const [way, goBack] of Object.entries(WAYS_BACK))
    await test.step(`${way}, after a failure`, async () => {
      // A time of its own for each round, so that the checked choice below was made in this round.
      const time = way === 'arrow' ? '06:00 PM' : '09:00 AM'
      await button(page, 'Edit slots').click()
      await choice(page, time).click()
      // With times: 1 only the first attempt to hold the new time fails, and the later
      // confirm(page) can succeed.
      company.faults.add({ ...LOCK, harm: { kind: 'refused', status: 500 }, times: 1 })
      await button(page, 'Confirm Slot').click()
      await button(page, 'Try Again').click()
      await expect(choice(page, time)).toBeChecked()
      await goBack(page)
      // Back now skips the summary and ends at the members. "Select Slot" shows that the booking
      // knows it holds no time any more.
      await expect(stepButton(page)).toHaveText('Select Slot')
      await stepButton(page).click()
      await confirm(page)
      await payButton(page).waitFor()
      // Exactly one: the failed attempt must not leave a second time held beside the new one.
      expect(held()).toHaveLength(1)
    })
  await goBackToMembers(page)
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
  expect(await app.audit()).toEqual([])
})

test('after a new address for an order by phone, both ways lead back to its summary', async ({
  app,
  page,
}) => {
  await openSummaryByPhone(app)
  for (const [way, goBack] of Object.entries(WAYS_BACK))
    await test.step(way, async () => {
      await button(page, 'Edit address').click()
      // Each way picks another address, so the second round is a real change too.
      await page
        .getByRole('button', { name: way === 'arrow' ? /Temple View/ : /Magnolia Court/ })
        .last()
        .click()
      await expect(button(page, 'Review Order')).toBeVisible()
      await goBack(page)
      await expect(button(page, 'Confirm Order')).toBeVisible()
    })
})

test('a test that is added from the summary reaches it with a new slot, and each step back is the one before', async ({
  app,
  page,
}) => {
  await openSummary(app)
  // From here the summary opens right above the members.
  await goBackToMembers(page)
  // Each round adds a test and takes a time of its own, so the time read in the summary can't be
  // left over from the round before. goBackToMembers then proves the order of the pages: summary,
  // slots, members.
  for (const [name, time] of [
    ['HbA1c', '10:00 AM'],
    ['Homocysteine', '11:00 AM'],
  ] as const) {
    await stepButton(page).click()
    await payButton(page).waitFor()
    await button(page, 'Edit members').click()
    await addTest(page, name)
    await expect(stepButton(page)).toHaveText('Select Slot')
    await stepButton(page).click()
    await choice(page, time).click()
    await confirm(page)
    await expect(page.getByText(`| ${time}`).last()).toBeVisible()
    await goBackToMembers(page)
  }
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

test('nobody comes back to a summary that the order has outgrown', async ({ app, page }) => {
  await openSummaryByPhone(app)
  // Reads the app's own store, where a member may remain without being part of the order. Only
  // those marked as added to the cart count.
  const patients = async () =>
    Object.values<CartPatient>((await app.kept('patients')).entities).filter(
      ({ isMemberAddedToCart }) => isMemberAddedToCart,
    )
  // A member who was added without any details is forgotten again.
  await button(page, 'Edit members').click()
  await button(page, 'Add another member').click()
  await expect.poll(patients).toHaveLength(2)
  await page.goBack()
  await expect(button(page, 'Confirm Order')).toBeVisible()
  await expect.poll(patients).toHaveLength(1)

  // The company would have called about the old test. The new one needs a slot.
  await button(page, 'Edit members').click()
  await addTest(page, 'HbA1c')
  await memberCard(page).getByRole('button', { name: /Stone/ }).click()
  // The same press led to the summary a moment ago. Now it has to lead on to the slots, where
  // confirm(page) goes on.
  await page.goBack()
  await confirm(page)

  await button(page, 'Edit members').click()
  await ageField(memberCard(page)).fill('')
  await page.goBack()
  await expect(page.getByText('Enter valid age')).toBeInViewport()
  await ageField(memberCard(page)).fill('41')
  // At once, the press would count as the second of a double press.
  await page.clock.fastForward(1_000)
  await page.goBack()
  await confirm(page)

  // Who goes back without mending it leaves the booking.
  await button(page, 'Edit members').click()
  await ageField(memberCard(page)).fill('')
  await page.goBack()
  await expect(page.getByText('Enter valid age')).toBeInViewport()
  await page.clock.fastForward(1_000)
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

test('she is shown each thing that is missing before "Back" leads out of the booking', async ({
  app,
  page,
}) => {
  await openSummary(app)
  await button(page, 'Edit members').click()
  await tickOf(page, 'Arjun Nair').click()
  const cards = [memberCard(page), memberCard(page, 'Member 1')]
  for (const card of cards) await ageField(card).fill('')
  // Both ages are empty from the start, yet a press on Back points to one card at a time. Mending
  // the first lets the next press reach the second, and the third press gets through. It leads to
  // the slots because the added member has changed the order.
  for (const card of cards) {
    await page.goBack()
    await expect(card.getByText('Enter valid age')).toBeInViewport()
    await ageField(card).fill('41')
    await page.clock.fastForward(1_000)
  }
  await page.goBack()
  await expect(button(page, 'Confirm Slot')).toBeVisible()
})

const GAPS = {
  'Enter valid age': (page: Page) => ageField(memberCard(page)).fill(''),
  'Enter member’s name': async (page: Page) => {
    // A member without any details would simply be forgotten on the way back. The test in the cart
    // makes this one count, and so the missing name is asked for.
    await button(page, 'Add another member').click()
    const card = page.getByRole('group', { name: /^Member \d+$/ })
    await addTest(page, 'HbA1c', card)
    await expect(card.getByText('HbA1c')).toBeVisible()
  },
}

/** A hasty press comes twice. */
const HASTY_WAYS_BACK = {
  // In Playwright the delay is the time a mouse button stays down, so the two clicks are slower
  // than an instant double click.
  arrow: (page: Page) => page.getByRole('button', { name: /^Back/ }).dblclick({ delay: 60 }),
  phone: (page: Page) =>
    page.evaluate(
      () =>
        new Promise<void>(resolve => {
          // Both steps run inside one evaluate, so the quarter of a second between them doesn't
          // depend on messages between test and browser. The promise ends after the second.
          history.back()
          setTimeout(() => resolve(history.back()), 250)
        }),
    ),
}

for (const [message, leaveGap] of Object.entries(GAPS))
  for (const [way, goBack] of Object.entries(HASTY_WAYS_BACK))
    test(`who goes back to the summary too early reads "${message}", even after a double press: ${way}`, async ({
      app,
      page,
    }) => {
      await openSummary(app)
      await button(page, 'Edit members').click()
      await leaveGap(page)
      await goBack(page)
      await expect(page.getByText(message)).toBeInViewport()
      // The first press shows the message. If the second counted as a step of its own, it would
      // lead away from the members and this button would be gone.
      await expect(stepButton(page)).toBeVisible()
    })

const ORDERS = {
  'without a slot': async ({ app, page }: World) => {
    await openSummaryByPhone(app)
    await button(page, 'Confirm Order').click()
  },
  'paid in the app': async ({ app, company, page }: World) => {
    await openSummary(app)
    await payButton(page).click()
    // The payment sheet is looked up by its order, so the order must have reached the company
    // first. Without the wait, newOrders(company)[0] could still be undefined.
    await expect.poll(() => newOrders(company)).toHaveLength(1)
    await (await paymentSheet(page, newOrders(company)[0]!)).pay()
  },
}

for (const [kind, order] of Object.entries(ORDERS))
  test(`from the page of an order ${kind} she goes home, and nothing of the booking comes back`, async ({
    app,
    company,
    page,
  }) => {
    await order({ app, company, page })
    await expect.poll(() => newOrders(company)).toHaveLength(1)
    await expectTracking(page, newOrders(company)[0])
    await button(trackingPage(page).locator('nav'), 'Home').click()
    await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
    await page.goBack()
    // A new browser tab starts at about:blank, before the app is opened. Reaching it with one step
    // from Home shows that no page of the booking is left in the history.
    await expect(page).toHaveURL('about:blank')
  })
