/*
 * Checks what the analytics services are told, and what the app does with links and push messages
 * from outside. The company plays the outside world: it sends the install data, links and pushes,
 * and records the calls that each service receives. The tests wait for an early event or screen
 * before they send anything, because the outcome depends on what the app already knows at that
 * moment.
 */
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { AnalyticsService } from '../../services/outside/analyticsLog'
import { expect, test } from '../support/app'
import { isToldByPages } from '../support/pages'
import { signIn } from '../support/signInSteps'

const PRODUCT_LINK = { ROUTE: 'product-page', ACTION: 'navigate', type: 'test', productId: '40' }

test('each service hears of a customer’s steps under its own names', async ({ app, company, page }) => {
  await app.open({ as: 'returning' })
  // The customer's data must be loaded before the install data comes, or the order of the first
  // events wouldn't be fixed.
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('user_data_loaded')
  company.install({ media_source: 'spring', is_first_launch: 'true' })
  await expect.poll(() => app.eventsAt('appsFlyer')).toContain('app_opened')
  await app.tab('Tests').click()
  await app.tab('Profile').click()
  await expect(page.getByRole('heading', { name: /health profile/i })).toBeVisible()
  await page.goBack()
  // Events that pages send by themselves are filtered out, which leaves the customer's steps.
  const stepsAt = (service: AnalyticsService) => app.eventsAt(service).filter(name => !isToldByPages(name))

  const intoProfiles = ['health_profile_clicked', 'page_loaded_health_profile_members_page']
  // Order and repeats both count. In these lists only AppsFlyer has app_opened, and only Mixpanel
  // has the presses on tab icons.
  const expected = {
    appsFlyer: ['user_data_loaded', 'app_opened', ...intoProfiles],
    cleverTap: ['user_data_loaded', ...intoProfiles],
    firebase: ['user_data_loaded', ...intoProfiles],
    mixpanel: [
      'Home Icon Clicked',
      'user_data_loaded',
      'Tests Icon Clicked',
      'Tests Icon Clicked',
      ...intoProfiles,
      'Tests Icon Clicked',
    ],
  }
  // The service's name is passed as the message, so a failure tells which list was wrong.
  for (const [service, steps] of Object.entries(expected))
    await expect.poll(() => stepsAt(service as AnalyticsService), service).toEqual(steps)

  // The id isn't known beforehand, so any text will do.
  const device = expect.any(String)
  const common = {
    customerNumber: '9000000002',
    userType: 'Old user',
    locationData: { id: 1, name: 'Bengaluru', city_code: 'BLR', live: true, parent_city: 'BLR' },
    sourceData: { media_source: 'spring', is_first_launch: 'true', appsFlyerUID: device },
  }
  // This is the shape in which Promise.allSettled reports a promise that was kept.
  const recording = { status: 'fulfilled', value: expect.any(String) }
  const { appsFlyer, mixpanel } = company.analytics
  // A strict comparison: a further property with a value would fail it. Mixpanel gets the same
  // common part and more of its own.
  expect(appsFlyer.find(({ name }) => name === 'health_profile_clicked')?.properties).toEqual(common)
  expect(mixpanel.find(({ name }) => name === 'health_profile_clicked')?.properties).toEqual({
    ...common,
    activeOrderData: {
      isActiveOrder: true,
      activeOrders: expect.arrayContaining([{ order_id: 'BLR7204118', order_status: 'confirmed' }]),
    },
    clarityData: { sessionId: recording, sessionUrl: recording },
    duplicates_found: false,
    isSlotPageExperimentEnabled: false,
  })
})

test('a link from outside opens its screen once', async ({ app, company, page }) => {
  await app.open({ as: 'returning' })
  await app.tab('Tests').click()
  // The message id has to come back to CleverTap as a click on that message.
  company.openLink({ ...PRODUCT_LINK, media_source: 'clever_tap', messageId: 'm1' })
  await expect(page.getByRole('heading', { name: 'Complete Blood Count', exact: true })).toBeVisible()
  await expect
    .poll(() => company.analytics.cleverTap)
    .toContainEqual({ call: 'inboxClicked', messageId: 'm1' })

  // If the link were still waiting, the app would follow it again when the home page comes to the front.
  await page.goBack()
  await app.tab('Home').click()
  // One request comes from the start and one from this return. The second shows that Home is in
  // front again, and only then do the tabs tell that the product page has stayed closed.
  await expect.poll(() => company.log.find({ path: '/customer/orders/' }).length).toBe(2)
  await expect(page.getByRole('tablist')).toBeVisible()
})

test('a link that comes before the sign-in waits for it', async ({ app, company, page }) => {
  await app.open()
  // Makes sure that the app is running with nobody signed in when the link arrives.
  await page.getByRole('button', { name: 'Login/Signup' }).waitFor()
  company.openLink(PRODUCT_LINK)
  await signIn(page, company, KNOWN_NUMBERS.returning)
  await expect(page.getByRole('heading', { name: 'Complete Blood Count', exact: true })).toBeVisible()
})

test(
  'a push message shows as a notification, whose press is counted',
  { tag: '@full-browser' },
  async ({ app, company, context, page }) => {
    await context.grantPermissions(['notifications'])
    // Runs before the page's own scripts. The subclass still makes a real notification, but also
    // keeps it on the window, where the test can reach it.
    await page.addInitScript(() => {
      window.Notification = class extends Notification {
        constructor(title: string, options?: NotificationOptions) {
          super(title, options)
          Object.assign(window, { shown: this })
        }
      }
    })
    await app.open({ as: 'returning' })
    await expect.poll(() => app.eventsAt('mixpanel')).toContain('user_data_loaded')

    // The app shows nt as the title and nm as the text, and the whole message goes back to
    // CleverTap after the press.
    const message = { wzrk_pn: 'true', nt: 'Your report is ready', nm: 'Open it in the app.' }
    company.push({ data: message })
    // Waits until the notification exists and returns a handle to it, not a copy.
    const notification = await page.waitForFunction(() => (window as { shown?: Notification }).shown)
    expect(await notification.evaluate(shown => [shown?.title, shown?.body])).toEqual([
      message.nt,
      message.nm,
    ])
    // The system draws the notification outside the page, where Playwright can't click, so the
    // event is sent to the object itself.
    await notification.evaluate(shown => shown?.dispatchEvent(new Event('click')))
    await expect
      .poll(() => company.analytics.cleverTap)
      .toContainEqual({ call: 'notificationClicked', payload: message })
  },
)
