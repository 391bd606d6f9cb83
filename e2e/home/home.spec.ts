/*
 * Checks Home, Tests and Checkups for new and returning customers: what the pages show, where
 * their buttons lead and how their headers behave. What Home consists of is arranged through
 * `company` before `app.open`, by way of the remote configuration, faults, orders or an update on
 * offer. Afterwards the tests press and scroll like a customer, and some compare the events that
 * reached the analytics. Waits for a popup, a page load or a held request are set up before the
 * action that causes them.
 */
import type { Page, Route } from '@playwright/test'
import type { Company } from '../../services/company'
import { homeWithMoreSections } from '../../services/control/homeWithMoreSections'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { pageList, pageRows, scrollDownTo, scrollTo, switchOffHelp } from '../support/pages'
import { searchField } from '../support/searchSteps'

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
/**
 * The colour of the status bar is read from an attribute of the root element.
 */
const statusBar = (page: Page) => page.locator('html')

/**
 * Gives the properties of each event of this name, in the order they were told. The list is a
 * snapshot, so an event that may still be on its way needs `expect.poll` around the call.
 */
const toldOf = (company: Company, event: string) =>
  company.analytics.mixpanel.filter(({ name }) => name === event).map(({ properties }) => properties)

/** Ishaan has never ordered. */
const CUSTOMERS = { new: 'unserved', returning: 'returning' } as const

// Two kinds of customer, with and without help, make four tests.
for (const [kind, as] of Object.entries(CUSTOMERS))
  for (const hasHelp of [true, false])
    test(`a ${kind} customer’s Home ${hasHelp ? 'with' : 'without'} help leads where it should`, async ({
      app,
      company,
      page,
    }) => {
      if (!hasHelp) switchOffHelp(company)
      await app.open({ as })
      const search = button(page, 'Search for tests or checkups')
      await expect(button(page, 'Bengaluru')).toBeVisible()
      // Three of the four cases show the offer. The returning customer without help gets none, and
      // is the only one greeted by name instead.
      await expect(page.getByText('Get 15% OFF* | Use HLVUXJ07')).toHaveCount(
        hasHelp || kind === 'new' ? 1 : 0,
      )
      await expect(heading(page, 'Hi, Meera')).toHaveCount(!hasHelp && kind === 'returning' ? 1 : 0)
      await expect(page.getByText('Prescription')).toHaveCount(hasHelp ? 1 : 0)
      await expect(page.getByText(/off on orders above/)).toHaveCount(kind === 'new' ? 1 : 0)
      await app.expectAccessible()

      await button(page, 'Account and settings').click()
      await expect(page.getByRole('tablist')).toBeHidden()
      await page.goBack()

      await scrollDownTo(page, button(page, 'Banner: see the test'))
      await button(page, 'Banner: see the test').first().click()
      await expect(button(page, 'Share')).toBeVisible()
      await page.goBack()

      await scrollDownTo(page, button(page, 'Thyroid'))
      await button(page, 'Thyroid').click()
      await expect(page.getByRole('tablist')).toBeHidden()
      await expect(
        page
          .getByText(/^Thyroid Profile/)
          .filter({ visible: true })
          .first(),
      ).toBeVisible()
      await page.goBack()

      // Far down the page the search field is still in view, but the city isn't.
      await expect(search).toBeInViewport({ ratio: 1 })
      await expect(button(page, 'Bengaluru')).not.toBeInViewport()
      await search.click()
      await expect(searchField(page)).toBeFocused()
      await page.goBack()

      // Home is already the open tab, so this press scrolls it back to the top, where the city is.
      await app.tab('Home').click()
      await expect(button(page, 'Bengaluru')).toBeInViewport()
      if (kind === 'new') {
        await scrollDownTo(page, button(page, 'Book Checkups'))
        await button(page, 'Book Checkups').click()
        await expect(heading(page, 'Health Checkups')).toBeVisible()
      }

      // Compared with an array, `toMatchObject` also checks the length, so the search must have
      // been told exactly once. The same holds for the lists below, and the empty one means that
      // no such event may come without help.
      await expect.poll(() => toldOf(company, 'search_bar_clicked')).toMatchObject([{ page_name: 'Home' }])
      expect(toldOf(company, 'support_clicked')).toMatchObject([{ page_name: 'Home' }])
      expect(toldOf(company, kind === 'new' ? 'New user' : 'Old user')).toHaveLength(1)
      expect(toldOf(company, 'Home page - City Selected')).toMatchObject([
        { order_city: { city_code: 'BLR' } },
      ])
      expect(toldOf(company, 'assisted_purchase_impression_hp')).toMatchObject(
        hasHelp ? [{ pageName: 'Home', cityCode: 'BLR' }] : [],
      )
      await expect
        .poll(() => app.eventsAt('appsFlyer').filter(name => name === 'home_screen'))
        .toHaveLength(1)
    })

test('banners open a web page and the chat; faulty sections take no room', async ({ app, company, page }) => {
  const link = `${company.settings.WEB}/family-health-pass-2`
  const banner = (navigation: object) => ({ key: 'BrandPrimaryS', data: { navigation } })
  // The first banner and the last two can be pressed, and the four sections between them have
  // nothing to show. 'constructor' is a tricky key: plain objects inherit a property of that name,
  // so a careless lookup would find something for it.
  const sections = [
    banner({ route: 'OpenLink', params: { link, openOutSideApp: true } }),
    { key: 'constructor', data: { title: 'Of a later version' } },
    { key: 'BrandPrimaryL', data: {} },
    { key: 'ActiveOrderSection' },
    { key: 'AppUpdateSection', data: { title: 'No update waits' } },
    banner({ route: 'WhatsApp' }),
    banner({ route: 'Nowhere' }),
  ].map((section, id) => ({ id, order: id, enable: true, ...section }))
  // The numbers point into the list of bold texts: {1} is SPRING and {0} is 15%. There is no entry
  // for {7}, which must vanish and not show up as it is, so the page reads "Use SPRING for 15%
  // off".
  const promotionalMessage = { couponMessage: 'Use {1} for {0}{7} off', boldTextArray: ['15%', 'SPRING'] }
  const HeroSection = { data: { promotionalMessage } }
  company.remoteConfig.set('HOMEPAGE_CONFIG', { oldUser: { default: { HeroSection, sections } } })
  // Orders in this state have no card.
  for (const order of company.orders.ofCustomer(KNOWN_NUMBERS.returning))
    company.orderDesk.setStatus(order, 'scheduling')
  await app.open({ as: 'returning' })
  await expect(page.getByText('Use SPRING for 15% off')).toBeVisible()

  const chat = button(page, 'Banner: chat with us')
  await scrollDownTo(page, chat)
  // The sections from the configuration start at row 5. Rows 5 to 10 are the web banner, the four
  // without content and the chat banner, so only the first and the last of these six may have a
  // height.
  const heights = await pageRows(page).evaluateAll(rows => rows.slice(5, 11).map(row => row.clientHeight))
  expect(heights).toEqual([heights[0], 0, 0, 0, 0, heights[0]])

  // The banner whose route is 'Nowhere'. It has no page to open, but the press is still told, as
  // section 11.
  await button(page, 'Banner').click()
  await button(page, 'Search for tests or checkups').click()
  await expect.poll(() => toldOf(company, 'search_bar_clicked')).toHaveLength(1)
  await expect(app.tab('Home')).toBeVisible()

  // The popup may open during the click, so the wait for it has to begin before.
  const chatPage = page.waitForEvent('popup')
  await chat.click()
  expect(new URL((await chatPage).url()).searchParams.get('text')).toBe('Hi, this is Meera')
  const webPage = page.waitForEvent('popup')
  await button(page, 'Banner: read more on our web site').click()
  expect((await webPage).url()).toBe(link)
  // In the order of the presses: the banner to nowhere at 5 + 6, the chat at 5 + 5 and the web
  // page at 5 + 0.
  await expect
    .poll(() => toldOf(company, 'section_clicked'))
    .toMatchObject([{ index: 11 }, { index: 10 }, { index: 5 }])
})

test('Tests and Checkups collapse their header, and a press on their tab brings it back', async ({
  app,
  company,
  page,
}) => {
  await app.open({ as: CUSTOMERS.new })
  await expect(statusBar(page)).toHaveAttribute('data-status-bar', 'light')

  // `as const` keeps the names of the tabs as literals instead of plain strings.
  for (const [tab, title, searched] of [
    ['Tests', 'Lab Tests', 'tests'],
    ['Checkups', 'Health Checkups', 'checkups'],
  ] as const) {
    const search = button(page, `Search for ${searched}`)
    // The plain words in the search bar. They are hidden at the top of the page and stand in full
    // view once the header has collapsed.
    const stillWords = search.getByText(`Search for ${searched}`)
    await app.tab(tab).click()
    await expect(heading(page, title)).toBeInViewport()
    await expect(statusBar(page)).toHaveAttribute('data-status-bar', 'dark')
    await expect(
      page.getByText(/^Get 20% OFF\* \| use code VELZIN20$/i).filter({ visible: true }),
    ).toBeVisible()
    await scrollDownTo(page, page.getByTestId('product-card').filter({ visible: true }))
    await scrollTo(page, 0)
    await expect(stillWords).toBeHidden()
    await app.expectAccessible()

    // The wheel acts on what lies under the mouse, so the mouse goes over the page first.
    await page.mouse.move(180, 140)
    await page.mouse.wheel(0, 300)
    await expect(button(page, 'Bengaluru')).not.toBeInViewport()
    await scrollDownTo(page, heading(page, 'WHY VELZIN?'))
    await expect(heading(page, title)).not.toBeInViewport()
    await expect(stillWords).toBeInViewport({ ratio: 1 })
    await search.click()
    await expect(heading(page, `Frequently booked ${searched}`)).toBeInViewport()
    await page.goBack()

    // The tab is left far down its page. Coming back to it by its button has to bring it to the
    // top again, with the header open.
    await app.tab('Home').click()
    await expect(statusBar(page)).toHaveAttribute('data-status-bar', 'light')
    await app.tab(tab).click()
    // Polled, because the page may still be scrolling when the tab appears.
    await expect.poll(() => pageList(page).evaluate(list => list.scrollTop)).toBe(0)
    await expect(heading(page, title)).toBeInViewport()
    await expect(stillWords).toBeHidden()
  }

  // Other pages are told as visits too, so the check below keeps just the three tabs. The loop
  // returns to Home and to each tab, yet each name may come only once.
  const visited = () => toldOf(company, 'Page Visit').map(visit => visit?.pageName)
  await expect
    .poll(() => visited().filter(name => /^(Home|Tests|Checkups)$/.test(String(name))))
    .toEqual(['Home', 'Tests', 'Checkups'])
})

test('the search bar has words while their player is on its way', async ({ app, page }) => {
  let holdPlayer = (_: Route) => {}
  // The promise hands out its `resolve` at once, and that function serves as the route's handler.
  // It receives the request and does nothing more with it, so the player stays held until
  // `continue()` is called.
  const playerAskedFor = new Promise<Route>(resolve => (holdPlayer = resolve))
  await page.route(/lottie_light/, holdPlayer)
  await app.open({ as: CUSTOMERS.new })
  await app.tab('Checkups').click()
  await heading(page, 'Health Checkups').waitFor()
  // The request must have been made before the words are checked, or the test wouldn't show that
  // they bridge the wait.
  const player = await playerAskedFor

  const stillWords = button(page, 'Search for checkups').getByText('Search for checkups')
  await expect(stillWords).toBeVisible()
  await player.continue()
  await expect(stillWords).toBeHidden()
})

test('at the largest text size the header’s title leaves the city free', async ({ app, page }) => {
  await app.open({ as: CUSTOMERS.new, settings: { BROWSER_FONT_SCALE: '2' } })
  await app.tab('Checkups').click()
  // Both places are measured again until they fit, as the layout may still be moving. A missing
  // box makes the sum throw, which `toPass` also takes as a reason to try again.
  await expect(async () => {
    const title = (await heading(page, 'Health Checkups').boundingBox())!
    const city = (await button(page, 'Bengaluru').getByText('Bengaluru').boundingBox())!
    // The title has to begin at or below the lower edge of the city: with the city at 20 and 30
    // high, at 50 or more.
    expect(title.y).toBeGreaterThanOrEqual(city.y + city.height)
  }).toPass({ timeout: 15_000 })
})

test('while the city is looked for, its button has a name', async ({ app, company, page }) => {
  // The list of cities never arrives, so the button stays in the state it has during the search.
  company.faults.add({ path: '/hub/cities/', harm: { kind: 'unanswered' } })
  await app.open({ as: CUSTOMERS.new })
  await expect(button(page, 'Select City')).toBeVisible()
})

test('opened with "clearStack", Home lets the back button leave the app from any tab', async ({
  app,
  company,
  page,
}) => {
  const navigation = { route: 'Home', params: { clearStack: true } }
  const sections = [{ id: 1, key: 'BrandPrimaryS', enable: true, data: { navigation } }]
  company.remoteConfig.set('HOMEPAGE_CONFIG', { oldUser: { default: { sections } } })
  await app.open({ as: 'returning' })
  await button(page, 'Banner').click()
  await app.tab('Tests').click()
  await page.goBack()
  // The blank page is where the browser tab was before the app opened. One step back from Tests
  // gets there, so neither Home nor an earlier page was left in the history.
  await expect(page).toHaveURL('about:blank')
})

test('an installed update shows its card, and "Update" restarts the app', async ({ app, company, page }) => {
  company.remoteConfig.set('HOMEPAGE_CONFIG', homeWithMoreSections(company.settings.MEDIA_HOST))
  // The update has to be on offer before the app starts, and the configuration needs a section
  // that can show its card.
  company.update.offer()
  await app.open({ as: 'returning' })
  await scrollDownTo(page, heading(page, 'App update available'))
  await app.expectAccessible()

  const restarted = page.waitForEvent('load')
  await button(page, 'Update').click()
  await restarted
  // Right after the restart the card would be missing anyway. Its absence means something only
  // once the page has loaded again and been scrolled down.
  await scrollDownTo(page, heading(page, 'Feedback'))
  await expect(heading(page, 'App update available')).toHaveCount(0)
})
