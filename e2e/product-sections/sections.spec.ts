/*
 * Checks the product sections and the picture carousel in the running app: when they load, how the
 * cart follows a card from page to page, what a refused or late answer leaves behind, and how
 * swipes and self-moving pictures behave. Most tests first lay out Home with the sections they
 * need, then open the app, scroll to a section and work on its front card. The company object
 * supplies faults and keeps the log of requests and events. Faults and held routes have to be in
 * place before the step that sends the request.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { drag } from '../support/drag'
import { homeWith } from '../support/homeWith'
import { pageList, pageRows, scrollDownTo, sectionTitled } from '../support/pages'
import { expectAt, frontCard, goToLast, pagerOf, swipeOn } from './carousel'

const MOST_BOOKED = { path: '/customer/tests/frequent/' }
const TAG_PRODUCTS = { path: '/tests_checkups_tagging/products/' }
const LEAD = { path: '/customer/lead/' }
const REFUSED = { kind: 'refused', status: 500 } as const

const eventsNamed = (company: Company, name: string) =>
  company.analytics.mixpanel.filter(call => call.name === name).map(call => call.properties)

/** Goes down to a section and waits for its cards. */
async function reach(page: Page, title: string) {
  // The section's own frame is enough to scroll to at first; its cards may come only after it is
  // near.
  const section = sectionTitled(page, title)
  await scrollDownTo(page, section)
  await expect(frontCard(section)).toBeVisible()
  // Scrolls once more, because the cards have only now taken their room and may lie below the edge
  // of the screen.
  await scrollDownTo(page, frontCard(section))
  return section
}

/**
 * The customer must be on the list when this is called. It leaves by the Back button, so the
 * caller goes on from the page that opened the list.
 */
async function expectListAndLeave(page: Page, title: string) {
  await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible()
  // Role queries pass over hidden elements, so this holds even if the tab bar is still in the
  // document behind the list.
  await expect(page.getByRole('tab')).toHaveCount(0)
  await expect(button(page, 'Add to Cart').first()).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()
}

// The two kinds of customer see the same two sections in opposite order. The last column is the
// text by which the lower section's request is known in the log: for a returning customer that is
// ‘masterPackage’, for the checkups.
for (const [as, first, last, group] of [
  ['returning', 'Most Booked Tests', 'Most Booked Checkups', 'masterPackage'],
  ['new', 'Most Booked Checkups', 'Most Booked Tests', 'masterTest'],
] as const)
  test(`a ${as} customer goes down the three pages, and their sections ask as they come near`, async ({
    app,
    company,
    page,
  }) => {
    const askedForLast = () => company.log.find(MOST_BOOKED).filter(({ query }) => query.includes(group))
    await app.open({ as })
    await expect(page.getByRole('heading', { name: first })).toBeAttached()
    // Waits until at least two sections have reported a view. Otherwise the empty log below would
    // prove nothing, as the page might not have begun to load.
    await expect
      .poll(() => app.eventsAt('mixpanel').filter(name => name === 'section_view').length)
      .toBeGreaterThan(1)
    expect(askedForLast()).toEqual([])

    const mostBooked = await reach(page, last)
    expect(askedForLast()).toHaveLength(1)
    await goToLast(mostBooked)
    await button(page, 'VIEW ALL').click()
    await expectListAndLeave(page, last)
    // Still one request: neither opening the full list nor coming back from it asks for the
    // section again.
    expect(askedForLast()).toHaveLength(1)

    await app.tab('Tests').click()
    await reach(page, 'Tests for Health Conditions')
    await app.expectAccessible()

    await app.tab('Checkups').click()
    await scrollDownTo(page, button(page, 'Fever Checkups'))
    await button(page, 'Fever Checkups').click()
    await expectListAndLeave(page, 'Fever Checkups')
    // Also holds the order of the three parameters, since the query is compared as one piece of
    // text.
    expect(company.log.last(TAG_PRODUCTS)?.query).toContain('tag_id=402&city_code=BLR&limit=50')
    await scrollDownTo(page, page.getByText('Get all your vitals tested').last())
  })

for (const leadFails of [false, true])
  test(`a test is added on one page and removed on another${leadFails ? ', with the lead refused' : ''}`, async ({
    app,
    company,
    page,
  }) => {
    if (leadFails) company.faults.add({ ...LEAD, harm: REFUSED })
    await app.open({ as: 'returning' })
    // A locator looks for its element anew at each use. It goes on finding the front card after
    // ‘Add to Cart’ has turned into ‘Remove’, because the card is chosen by having a button, not
    // by that button's name.
    const onHome = frontCard(await reach(page, 'Most Booked Tests'))
    await onHome.getByRole('button', { name: 'Add to Cart' }).click()
    await expect(page.getByText('Test added to the cart')).toBeVisible()
    await expect(onHome.getByText('Remove')).toBeInViewport({ ratio: 1 })
    // The card already says ‘Remove’ here, and the Tests page still counts one test afterwards. A
    // refused lead therefore doesn't take the product out of the cart.
    await expect.poll(() => company.log.last(LEAD)?.status).toBe(leadFails ? 500 : 201)

    await app.tab('Tests').click()
    const onTests = frontCard(await reach(page, 'Most Booked Tests'))
    // Limited to visible text, since a page left behind a tab may still hold the same words.
    await expect(page.getByText('1 Test', { exact: true }).filter({ visible: true })).toBeVisible()
    await onTests.getByRole('button', { name: 'Remove' }).click()
    await expect(onTests.getByText('Add to Cart')).toBeInViewport({ ratio: 1 })

    await app.tab('Home').click()
    // Home has to show what was done on the Tests page, so both cards must follow the same cart.
    await expect(frontCard(await reach(page, 'Most Booked Tests')).getByText('Add to Cart')).toBeInViewport({
      ratio: 1,
    })
    const about = { af_content: 'Complete Blood Count', section_name: 'MostBooked', index: 0 }
    // Given a list, toMatchObject also compares its length. One event is expected, and a second
    // one would fail, while further properties are allowed.
    await expect.poll(() => eventsNamed(company, 'remove_from_cart')).toMatchObject([about])
    expect(eventsNamed(company, 'af_add_to_cart')).toMatchObject([{ ...about, from: 'Home' }])
  })

test('no card stands under the wrong chip while one answer is slow and one is refused', async ({
  app,
  company,
  page,
}) => {
  homeWith(company, { key: 'ProductSectionWithFilters', data: { title: 'Conditions', tagGroup: 7 } })
  await app.open({ as: 'returning' })
  const section = await reach(page, 'Conditions')
  const choose = (name: string) => section.getByRole('radio', { name }).click()
  const placeholders = section.getByTestId('slide-placeholders')
  // Leaves the first chip's pager at slide 2, so that the return to this chip at the end can show
  // that it starts at slide 1 again.
  await swipeOn(section)
  await expectAt(section, 2)

  let letAnswerPass = () => {}
  const heldBack = new Promise<void>(resolve => (letAnswerPass = resolve))
  // Only the request for tag 302 waits in the browser. It doesn't reach the company until the test
  // lets it go; other chips load as usual.
  await page.route(/tag_id=302/, route => heldBack.then(() => route.continue()))
  await choose('High Cholesterol')
  await expect(placeholders).toBeVisible()
  await expect(section.getByTestId('product-card')).toHaveCount(0)

  // The fault counts for one request. The held one hasn't arrived yet, so the request for ‘Thyroid
  // Trouble’ uses it up. Were the held one let go before the 500 is logged, it could take the
  // refusal instead.
  company.faults.add({ ...TAG_PRODUCTS, harm: REFUSED, times: 1 })
  await choose('Thyroid Trouble')
  await expect.poll(() => company.log.last(TAG_PRODUCTS)?.status).toBe(500)
  await expect(placeholders).toBeHidden()
  // Starts listening before the answer is let go, or a quick response could be missed. Waiting for
  // its end makes sure that the late cards have really arrived before the test looks for them.
  const lateAnswer = page.waitForResponse(/tag_id=302/)
  letAnswerPass()
  await (await lateAnswer).finished()
  await expect(section.getByRole('radio', { checked: true })).toHaveText('Thyroid Trouble')
  // The late answer belongs to a chip that is no longer chosen, so its cards mustn't show up under
  // this one.
  await expect(section.getByTestId('product-card')).toHaveCount(0)

  await choose('High Cholesterol')
  await expect(frontCard(section)).toContainText('Lipid Profile')
  await swipeOn(section)
  await expectAt(section, 2)
  // These cards were loaded earlier, but the pager still starts at the first one.
  await choose('Diabetes')
  await expect(frontCard(section)).toContainText('HbA1c')
  await expectAt(section, 1)
})

test('if the catalogue is refused, sections take no room; they load when the customer comes back', async ({
  app,
  company,
  page,
}) => {
  // All six sections get the same data, so it holds the fields of several kinds at once.
  const data = {
    title: 'Refused',
    type: 'test',
    tag: 101,
    tagGroup: 1,
    bannerData: [{ type: 'test', productId: 79 }],
  }
  const keys = [
    'PreviouslyBookedSection',
    'MostBooked',
    'ProductSection',
    'MarketingWithProductCardsSection',
    'MasonryGridSection',
    'ProductSectionWithFilters',
  ]
  homeWith(company, ...keys.map(key => ({ key, data })))
  for (const path of ['/customer/tests/*', '/customer/previously-booked/', '/tests_checkups_tagging/*'])
    company.faults.add({ path, harm: REFUSED })
  await app.open({ as: 'returning' })

  // Waits for three requests to the tagging service, so that the heights aren't taken before those
  // sections have tried to load.
  await expect
    .poll(() => company.log.find({ path: '/tests_checkups_tagging/*' }).length)
    .toBeGreaterThanOrEqual(3)
  // Leaves out the last row, which only keeps room for the bars.
  const heights = () => pageRows(page).evaluateAll(rows => rows.slice(-7, -1).map(row => row.clientHeight))
  // The slice takes the six rows before the last: of ten rows, those with index 3 to 8. It matches
  // the six keys, so a new key needs a wider slice too.
  await expect.poll(heights).toEqual(keys.map(() => 0))

  // The faults must go before the customer returns, since the return is what makes the sections
  // ask again.
  company.faults.clear()
  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  await page.goBack()
  await expect.poll(heights).not.toContain(0)
})

test('finger and mouse swipe the cards, the banner follows, and the page still scrolls', async ({
  app,
  company,
  page,
}) => {
  // Products 79 and 95 stand in the list twice, at the start and at the end, so a product id alone
  // doesn't tell two slides apart. The numbered titles do.
  const bannerData = [79, 95, 40, 139, 818, 95, 79].map((productId, index) => ({
    type: 'test',
    productId,
    title: `Banner ${index + 1}`,
    imageUrl: 'broken.png',
  }))
  homeWith(
    company,
    { key: 'MarketingWithProductCardsSection', data: { bannerData } },
    { key: 'ProductSection', data: { title: 'Full body', tag: 101 } },
  )
  await app.open({ as: 'returning' })
  const section = page.getByTestId('section-carousel').first()
  // The cards of the lower section may come first.
  await expect(frontCard(section)).toContainText('HbA1c')
  await scrollDownTo(page, frontCard(section))
  await swipeOn(section)
  await expectAt(section, 2)
  await expect(frontCard(section)).toContainText('Lipid Profile')
  // The banners lie in the page together and are told apart by opacity. It is set on the element
  // around the title, hence the step to the parent.
  await expect(section.getByText('Banner 2').locator('..')).toHaveCSS('opacity', '1')
  await expect(section.getByText('Banner 1').locator('..')).toHaveCSS('opacity', '0')

  // A drag that begins and ends on a button doesn't press it.
  const { x, y } = (await frontCard(section).getByRole('button', { name: 'Add to Cart' }).boundingBox())!
  // Moves 240 points to the left, from x + 100 to x − 140, the same way as swipeOn. The twelve
  // steps of 20 points let the app see a drag rather than one jump.
  await page.mouse.move(x + 100, y + 20)
  await page.mouse.down()
  await page.mouse.move(x - 140, y + 20, { steps: 12 })
  // A drag counts even if the hand rests before it lets go.
  for (let turn = 0; turn < 25; turn++) await page.mouse.move(x - 140, y + 20 + (turn % 2))
  await page.mouse.up()
  await expectAt(section, 3)
  // The card that was pressed is no longer in front, so a screen reader can't find its button.
  // Without includeHidden, a product added by mistake would go unseen here.
  await expect(section.getByRole('button', { name: 'Remove', includeHidden: true })).toHaveCount(0)

  const scrolled = () => pageList(page).evaluate(list => list.scrollTop)
  const before = await scrolled()
  // A mostly upright drag that starts on the cards: 120 points up and only 8 sideways. The page
  // must take it, and the pager must stay at slide 3.
  await drag(pagerOf(section), { x: -8, y: -120 })
  await expect.poll(scrolled).toBeGreaterThan(before + 50)
  await expectAt(section, 3)

  await goToLast(section)
  await expect(section.getByText('Banner 6').locator('..')).toHaveCSS('opacity', '0')
  await section.getByRole('button', { name: 'VIEW ALL' }).click()
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible()
  await expect(page.getByTestId('product-card').filter({ visible: true }).first()).toContainText('HbA1c')
})

test('in the largest text a card keeps to its place, and its tag leaves the price free', async ({
  app,
  company,
  page,
}) => {
  homeWith(company, { key: 'ProductSection', data: { title: 'Full body', tag: 101 } })
  await app.open({ as: 'returning', settings: { BROWSER_FONT_SCALE: '2' } })
  const section = await reach(page, 'Full body')
  const card = frontCard(section)
  // The boxes come back in the order of the list, so the names on the left must keep that order.
  // All are measured from the top of the screen and can be compared directly.
  const [pager, whole, tag, price] = await Promise.all(
    [pagerOf(section), card, card.getByText('CHECKUP', { exact: true }), card.getByText(/^₹/).last()].map(
      async part => (await part.boundingBox())!,
    ),
  )
  expect(whole!.height).toBeLessThanOrEqual(pager!.height)
  // The tag's lower edge may touch the price's upper edge but not pass it.
  expect(tag!.y + tag!.height).toBeLessThanOrEqual(price!.y)
})

const CAMPAIGN = {
  key: 'CustomImageBannerSection',
  autoplay: true,
  autoplayInterval: 200,
  loop: true,
  data: { title: 'Campaign', banners: [{ image: 'one.png' }, { image: 'two.png' }, { image: 'three.png' }] },
}

/**
 * Uses plain attributes instead of getByRole, which passes over hidden elements. The test below
 * has to find this pager while another tab covers it.
 */
const campaignPager = (page: Page) => page.locator('[role=slider][aria-label=Campaign]')

test('pictures go round by themselves only while they can be seen', async ({ app, company, page }) => {
  const below = (title: string) => ({ key: 'ProductSection', data: { title, tag: 101 } })
  homeWith(company, CAMPAIGN, below('Second'), below('Third'), below('Fourth'))
  await app.open({ as: 'returning', now: '2026-03-02T10:00:00+05:30' })
  const pager = campaignPager(page)
  await scrollDownTo(page, pager)
  // With three pictures, going from 3 to 1 shows that they go round instead of stopping at the
  // end.
  for (const slide of ['2', '3', '1']) await expect(pager).toHaveAttribute('aria-valuenow', slide)

  // Reads the first picture's own shift. Unlike the slide number, this also changes in the middle
  // of a move.
  const place = () =>
    pager
      .locator('..')
      .getByTestId('__CAROUSEL_ITEM_0__')
      .evaluate(slide => slide.style.transform)
  /** Waits until the present move has ended. */
  const restingPlace = async () => {
    // Lets 1.5 seconds pass on the page's clock, which is room for seven intervals of 200 ms. If
    // the place has changed, a move was still under way and the check is made again, for 15
    // seconds at most. Pictures that never stop therefore fail here.
    await expect(async () => {
      const before = await place()
      await page.clock.runFor(1_500)
      expect(await place()).toBe(before)
    }).toPass({ timeout: 15_000 })
    return place()
  }

  await app.tab('Tests').click()
  await expect(pager).toBeHidden()
  const behindTab = await restingPlace()
  await app.tab('Home').click()
  await scrollDownTo(page, pager)
  // Being seen again is enough to set the pictures going; nothing is pressed.
  await expect.poll(place).not.toBe(behindTab)

  await reach(page, 'Third')
  await expect(pager).not.toBeInViewport()
  const scrolledAway = await restingPlace()
  await scrollDownTo(page, pager)
  await expect.poll(place).not.toBe(scrolledAway)
})

test('pictures that go round stay where a resting hand leaves them, and then go on', async ({
  app,
  company,
  page,
}) => {
  // The interval has to come after the spread, or the 200 ms of the campaign would win.
  const unhurried = { ...CAMPAIGN, autoplayInterval: 2_000 }
  homeWith(company, unhurried)
  await app.open({ as: 'returning' })
  const pager = campaignPager(page)
  await scrollDownTo(page, pager)
  const { y, height } = (await pager.boundingBox())!
  const middle = y + height / 2
  const moveTo = (x: number) => page.mouse.move(x, middle, { steps: 6 })
  await moveTo(320)
  await page.mouse.down()
  // A first short pull takes hold of the pictures, so that the place measured next isn't changed
  // by their own movement.
  await moveTo(280)
  // Drags the pictures on until three quarters of one have come in, wherever they stood before.
  const place = await page
    .getByTestId('__CAROUSEL_ITEM_0__')
    .evaluate(slide => slide.getBoundingClientRect().x)
  // The remainder lies from 0 up to but not including 1, so the hand ends between 280 and just
  // above −80. With the picture at −40: −0.125 + 10.75 = 10.625, the remainder is 0.625, and 280 −
  // 225 gives 55. The whole 10 keeps the sum positive for pictures far to the left, where % would
  // give a negative remainder.
  const end = 280 - ((place / 320 + 10.75) % 1) * 360
  await moveTo(end)
  // Keeps the hand almost still, one point up and down, so that no speed is left from the drag
  // when it lets go.
  for (let turn = 0; turn < 25; turn++) await page.mouse.move(end, middle + (turn % 2))
  const held = Number(await pager.getAttribute('aria-valuenow'))
  // The promise is wrapped in an object on purpose. Returned bare, it would be awaited here, and
  // the mouse would never be let go. This way the observer is already watching before the release.
  const next = await pager.evaluateHandle(slider => ({
    slide: new Promise(resolve =>
      new MutationObserver(() => resolve(slider.ariaValueNow)).observe(slider, {
        attributeFilter: ['aria-valuenow'],
      }),
    ),
  }))
  await page.mouse.up()
  // The first change after the release must lead to the next picture: 2 after 1, and 1 after 3, as
  // 3 % 3 + 1 is 1. A slip back to the one before would fail.
  expect(await next.evaluate(({ slide }) => slide)).toBe(String((held % 3) + 1))
})
