/*
 * Follows a customer from Home into product lists opened by a tile or by "VIEW ALL", in good and
 * in bad conditions. Home is given its sections before the app opens, and the tests then scroll,
 * fill the cart and read the analytics calls. The second test lets Home load first and refuses
 * requests afterwards, so that the lists fail and not the way to them.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { homeWith } from '../support/homeWith'

const TILES = { key: 'IconGridSection', data: { title: 'Checkups by kind', tagGroup: 1 } }
const BOOKED = { key: 'PreviouslyBookedSection', data: { title: 'Booked before', productType: 'all' } }

/**
 * Hidden cards don't count, which keeps first() and the count of zero to the screen in front.
 */
const cards = (page: Page) => page.getByTestId('product-card').filter({ visible: true })
/** The banner that takes the place of the last shimmer. */
const supportBanner = (page: Page) => button(page, 'Chat with support on WhatsApp')

test('a tile opens its list, whose header gives way and whose cards fill the cart', async ({
  app,
  company,
  page,
}) => {
  // Reads the latest call of that name, and gives undefined as long as there is none, so it can be
  // polled.
  const sent = (event: string) =>
    company.analytics.mixpanel.findLast(({ name }) => name === event)?.properties
  const heading = page.getByRole('heading', { name: 'Full Body Checkups' })
  const card = cards(page).filter({ has: page.getByText('Full Body Checkup', { exact: true }) })
  const helpTop = async () => (await button(page, 'Need Help?').boundingBox())!.y
  homeWith(company, TILES)
  await app.open({ as: 'returning' })
  await button(page, 'Full Body Checkups').tap()
  await expect(heading).toBeInViewport()
  await app.expectAccessible()
  const helpOverEmptyCart = await helpTop()

  await page.mouse.move(180, 400)
  // Scrolling 700 down and 300 back leaves the list about 400 from its top. The header with "Back"
  // must return on the way up, although the first card is still out of view.
  await page.mouse.wheel(0, 700)
  await expect(heading).not.toBeInViewport()
  await page.mouse.wheel(0, -300)
  await expect(button(page, 'Back')).toBeInViewport({ ratio: 1 })
  await expect(cards(page).first().getByText('Basic Health Checkup')).not.toBeInViewport()

  await card.getByRole('button', { name: 'Add to Cart' }).tap()
  await expect(page.getByText('1 Checkup').filter({ visible: true })).toBeVisible()
  // The help button must rise by 60 pixels to make room for the cart bar: from a top of 600 to
  // 540, for example. The position was therefore measured while the cart was empty.
  await expect.poll(helpTop).toBeCloseTo(helpOverEmptyCart - 60)
  await expect(card.getByText('Remove')).toBeInViewport({ ratio: 1 })
  await card.getByRole('button', { name: 'Remove' }).tap()
  await expect(card.getByRole('button', { name: 'Add to Cart' })).toBeVisible()
  const origin = { section_name: 'IconGridSection', tag_id: 101, tag_name: 'Full Body Checkups' }
  // The tile's section and tag must travel with the card's events, even with a removal.
  await expect
    .poll(() => sent('remove_from_cart'))
    .toMatchObject({ ...origin, af_content: 'Full Body Checkup', index: 2, from: 'FilterPage' })
  expect(sent('Page Visit')).toMatchObject({ pageName: 'FilterPage', tagId: 101 })

  // The wait for the new page starts before the tap that opens it, so the event can't be missed.
  const chat = page.context().waitForEvent('page')
  await supportBanner(page).tap()
  await expect((await chat).getByText('Hi, this is Meera')).toBeVisible()
})

test('a refused tag or refused earlier bookings can be asked for again, under the header and over the support', async ({
  app,
  company,
  page,
}) => {
  const retry = button(page, 'Try again')
  async function expectFailedList(title: string) {
    await expect(supportBanner(page)).toBeInViewport()
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
    await expect(cards(page)).toHaveCount(0)
    await expect(retry).toBeVisible()
  }
  homeWith(company, BOOKED, TILES)
  await app.open({ as: 'returning' })
  await expect(cards(page).first()).toBeVisible()
  // Home already shows its cards, so these refusals meet the requests that come later.
  for (const path of ['/tests_checkups_tagging/products/', '/customer/previously-booked/'])
    company.faults.add({ path, harm: { kind: 'refused', status: 500 } })

  await button(page, 'Heart Checkups').tap()
  await expectFailedList('Heart Checkups')
  await button(page, 'Back').tap()

  const viewAll = button(page, 'VIEW ALL')
  // Presses the slider onwards until "VIEW ALL" is almost wholly in view. The zero interval leaves
  // no pause between rounds, and 400 ms is the time each press gets to take effect.
  await expect(async () => {
    await page.getByRole('slider').press('ArrowRight')
    await expect(viewAll).toBeInViewport({ ratio: 0.9, timeout: 400 })
  }).toPass({ intervals: [0] })
  await viewAll.tap()
  await expectFailedList('Booked before')
  // The refusals must end before the retry, or it would fail like the first request.
  company.faults.clear()
  await retry.tap()
  await expect(cards(page).first()).toBeVisible()
  await expect(retry).toHaveCount(0)
})
