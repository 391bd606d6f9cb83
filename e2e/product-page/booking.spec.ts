/*
 * Adds products from their pages and checks where the app stands afterwards. In the ordinary case
 * the product goes into the cart; when the page was opened for one member, it goes to that member
 * and the app returns there. Links and search results both lead to the pages, and a page that
 * can't be shown has to give way to the one before it. Requests are counted in the company's log
 * and in the analytics, so that effects which the page doesn't show are covered too.
 */
import type { Page } from '@playwright/test'
import { frontCard } from '../product-sections/carousel'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { memberCard, openMemberDetails } from '../support/memberDetailsSteps'
import { pickCity } from '../support/pages'
import { DOCUMENT_REQUEST, openProduct, productLink, scrollPageTo } from '../support/productPageSteps'
import { openSearch, resultCard, searchField } from '../support/searchSteps'

/** The page of the first product has the fixed layout. */
const [FRUCTOSAMINE, BLOOD_COUNT] = [41, 40]
const NOT_IN_HYDERABAD = 56

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
/** The bar's button comes after the buttons of the cards. */
const addFromBar = (page: Page) => button(page, 'Add to Cart').last().click()

test('a link replaces the open product; both bars and a card fill the cart while leads are refused', async ({
  app,
  company,
  page,
}) => {
  // Without a limit on the number of times, each lead in this test fails. Filling the cart must
  // not depend on them.
  company.faults.add({ path: '/customer/lead/', harm: { kind: 'refused', status: 500 } })
  await app.open({ as: 'returning' })
  await openProduct(page, company, 'test', FRUCTOSAMINE)
  await expect(title(page, 'Fructosamine')).toBeVisible()
  await app.expectAccessible()
  await addFromBar(page)
  await expect(page.getByText('1 Test', { exact: true }).last()).toBeVisible()

  // Set up before the link is opened, so that the second product stays loading for as long as the
  // test needs to look.
  const answer = await holdBack(page, '**/product_page/**')
  company.openLink(productLink('test', BLOOD_COUNT))
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible()
  // The first product has to be gone while the second is still loading, which shows that it was
  // replaced and not covered.
  await expect(title(page, 'Fructosamine')).toHaveCount(0)
  answer()
  // Waits for the second product's own tab, so that the next press on the bar can't come too
  // early.
  await expect(page.getByRole('tab', { selected: true }).last()).toHaveText('Parameters')
  await addFromBar(page)
  await expect(button(page, 'Cart, 2')).toBeVisible()

  const card = frontCard(page.locator('body'))
  await scrollPageTo(card)
  await card.getByRole('button', { name: 'Add to Cart' }).click()
  await expect(card.getByRole('button', { name: 'Remove' })).toBeVisible()
  // Three products were added, so at least three leads must have been tried, even though they were
  // refused.
  await expect
    .poll(() => company.log.find({ path: '/customer/lead/', method: 'POST' }).length)
    .toBeGreaterThanOrEqual(3)
  await button(page, 'Cart, 3').click()
  await expect(page.getByRole('dialog', { name: 'Your cart' })).toContainText(
    /Fructosamine.*Complete Blood Count.*3 Tests/,
  )

  const additions = () => company.analytics.mixpanel.filter(({ name }) => name === 'af_add_to_cart')
  // One event for each addition, in order: the fixed layout reports "Old Test", the other page
  // "New Test" and the card "test".
  await expect
    .poll(additions)
    .toMatchObject(['Old Test', 'New Test', 'test'].map(kind => ({ properties: { af_content_type: kind } })))
})

test('a refused document, and a product that the city lacks, lead one step back', async ({
  app,
  company,
  page,
}) => {
  const asked = () => company.log.find(DOCUMENT_REQUEST).length
  // The count comes first: the search field alone could still be the one seen before the product
  // was opened.
  const left = async (requests: number) => {
    await expect.poll(asked).toBe(requests)
    await expect(searchField(page)).toBeVisible()
  }
  await app.open({ as: 'returning' })
  await pickCity(page, 'Bengaluru', 'Hyderabad')
  await openSearch(page, company, 'checkup')
  const details = resultCard(page, 'Vital Health Checkup').getByRole('button', { name: 'View Details' })
  // Only the first request fails, so the same result can be opened successfully at the end.
  company.faults.add({ ...DOCUMENT_REQUEST, harm: { kind: 'refused', status: 503 }, times: 1 })
  await details.click()
  await left(1)

  // No fault is needed here: the request goes out as usual, and the city's lack of the product is
  // what leads back.
  company.openLink(productLink('test', NOT_IN_HYDERABAD))
  await left(2)

  await details.click()
  await expect(button(page, 'Share')).toBeVisible()
})

test('a product that is added for one member leads back to the members, with neither search nor page left', async ({
  app,
  page,
}) => {
  await openMemberDetails(app)
  await memberCard(page).getByRole('button', { name: 'Add test / checkup' }).click()
  await resultCard(page, 'Vital Health Checkup').getByRole('button', { name: 'View Details' }).click()
  await button(page, 'Share').waitFor()
  await addFromBar(page)
  await expect(memberCard(page)).toContainText('Vital Health Checkup')

  await memberCard(page).getByRole('button', { name: 'Add test / checkup' }).click()
  await resultCard(page, 'Vital Health Checkup').getByRole('button', { name: 'View Details' }).click()
  await button(page, 'Share').waitFor()
  // Elsewhere this button opens the cart. A page opened for a member doesn't offer it.
  await expect(button(page, 'View details')).toHaveCount(0)
  await button(page, 'Proceed').click()
  await expect(memberCard(page)).toContainText('Vital Health Checkup')
  expect(app.eventsAt('mixpanel')).not.toContain('pp_book_now_clicked')

  // A single step reaches Home, so neither of the two rounds has left a search or a product page
  // behind.
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
})

/** Requests wait until the given function is called. */
async function holdBack(page: Page, address: string) {
  // The promise runs its function at once, so release is already the real one when it is returned.
  // The empty function only gives the variable a value until then.
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  // All matching requests wait for the same promise. Once it is resolved, later ones pass without
  // delay.
  await page.route(address, route => released.then(() => route.continue()))
  return release
}
