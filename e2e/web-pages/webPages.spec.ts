import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { Order } from '../../services/orders/order'
import { orderThatIs } from '../order-tracking/trackerSteps'
import { type App, expect, test } from '../support/app'
import { button } from '../support/button'
import { paymentSheet } from '../support/paymentSheet'

const PAGE = { path: '/web-order/tracking' }
const JOURNAL = 'Good to know before a blood test'

/** The web page in front. */
const webPage = (page: Page) => page.frameLocator('iframe[title="Web page"]:visible')
const home = (app: App) => app.tab('Home')

async function openOrder(app: App, company: Company, order: Order, start?: Parameters<App['open']>[0]) {
  await app.open({ as: 'ordering', at: 'hyderabad', ...start })
  // A page can use the browser's back button only after a touch.
  await home(app).click()
  await followLink(app, company, order)
}

async function followLink({ page }: App, company: Company, order: Order) {
  sendLink(company, order)
  await expect(webPage(page).getByText(`Order ${order.id}`)).toBeVisible()
}

const sendLink = (company: Company, { id, uuid }: Order) =>
  company.openLink({ ROUTE: 'tracking-page', ACTION: 'navigate', id, token: uuid })

test('the company’s page is signed in; a foreign one learns nothing, buys nothing and opens nothing', async ({
  app,
  company,
  context,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  await openOrder(app, company, order)
  const { accessToken, refreshToken } = await app.kept('auth')
  const profile = JSON.stringify({ phoneNumber: KNOWN_NUMBERS.ordering })
  expect(company.log.last({ path: '/web-order/tracking/content' })?.headers.cookie?.split('; ')).toEqual([
    `access_token=${accessToken}`,
    `refresh_token=${refreshToken}`,
    `access_token_amazon=${accessToken}`,
    `refresh_token_amazon=${refreshToken}`,
    `VZ_PROFILE-ACCOUNTS=${profile}`,
    `VZ_PROFILE-AMAZON=${profile}`,
  ])

  await webPage(page).getByRole('link', { name: JOURNAL }).click()
  const article = webPage(page).getByRole('heading', { name: 'Before a blood test' })
  await expect.poll(() => article.evaluate(() => localStorage.IN_WEBVIEW)).toBe('true')
  await expect(page.getByText(/localhost:\d+$/)).toBeVisible()
  await app.expectAccessible()
  expect(await article.evaluate(() => [document.cookie, window.name])).toEqual(['', ''])
  expect(await context.cookies('http://localhost')).toEqual([])
  const framed = await article.evaluate(async ({ ownerDocument: { body } }, src) => {
    const heard: unknown[] = []
    window.addEventListener('message', ({ data }) => heard.push(data))
    const frame = Object.assign(document.createElement('iframe'), { src })
    const loaded = new Promise(resolve => (frame.onload = resolve))
    body.append(frame)
    await loaded
    return heard
  }, company.settings.WEB)
  expect(framed, 'what a company’s page tells a foreign one that frames it').toEqual([])
  await article.evaluate(
    (_heading, { id, uuid, link }) => {
      const { ReactNativeWebView: app } = window as unknown as { ReactNativeWebView: Window }
      const ask = (message: object) => app.postMessage(JSON.stringify(message))
      ask({ type: 'OPEN_PAYMENTS', payload: { requestId: id, token: uuid, paymentLink: link } })
      ask({ type: 'OPEN_PDF', payload: { url: link } })
      ask({ type: 'OPEN_PDP', payload: { type: 'test', productId: 40 } })
      app.postMessage('EXIT')
    },
    { ...order, link: company.settings.WEB },
  )
  // The page's last message. The app answers only this one.
  await expect(webPage(page).getByText(`Order ${order.id}`)).toBeVisible()
  await expect(page.getByText(/localhost:\d+$/)).toHaveCount(0)
  expect(company.log.find({ path: '/order/customer/direct/payment/' })).toEqual([])
})

test('a foreign page leads back to the order, also on an iPhone, which has no button for that', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  await openOrder(app, company, order)
  await webPage(page).getByRole('link', { name: JOURNAL }).click()
  await expect(webPage(page).getByRole('heading', { name: 'Before a blood test' })).toBeVisible()
  await button(page, 'Back').click()
  await expect(webPage(page).getByText(`Order ${order.id}`)).toBeVisible()
  await expect(button(page, 'Back')).toHaveCount(0)
})

test('the page about the person who is coming leads back to the order', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'collection_in_process')
  await openOrder(app, company, order)
  await webPage(page).getByRole('link', { name: 'See who is coming' }).click()
  await expect(webPage(page).getByRole('link', { name: 'Call' })).toBeVisible()
  await app.expectAccessible()
  await webPage(page).getByRole('button', { name: 'Back' }).click()
  await expect(webPage(page).getByText(`Order ${order.id}`)).toBeVisible()
})

test('a page that is refused, or whose content breaks off on its way, can be asked for again', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'completed')
  company.faults.add({ ...PAGE, harm: { kind: 'refused', status: 503 }, times: 1 })
  company.faults.add({ path: `${PAGE.path}/content`, harm: { kind: 'broken' }, times: 1 })
  await app.open({ as: 'ordering', at: 'hyderabad' })
  await home(app).waitFor()
  sendLink(company, order)
  await button(page, 'Try again').click()
  await webPage(page).getByRole('button', { name: 'Try again' }).click()
  await expect(webPage(page).getByText(`Order ${order.id}`)).toBeVisible()
})

test('an order is paid on its page, which then shows it', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'queued')
  await openOrder(app, company, order)
  await app.expectAccessible()
  await webPage(page)
    .getByRole('button', { name: /^Pay ₹/ })
    .dblclick()
  await (await paymentSheet(page, order)).pay()
  await expect(webPage(page).getByText('Your visit is confirmed')).toBeVisible()
  expect(company.log.find({ path: '/order/customer/direct/payment/' })).toHaveLength(1)
})

test('a customer who follows a link while paying comes back to the paid order', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  const toRecords = { ROUTE: 'records-page', ACTION: 'navigate' }
  await app.open({ as: 'ordering', at: 'hyderabad' })
  await home(app).waitFor()
  company.openLink(toRecords)
  await page.getByRole('heading', { name: /record/i }).waitFor()
  await followLink(app, company, order)
  await webPage(page)
    .getByRole('button', { name: /^Pay ₹/ })
    .click()
  const sheet = await paymentSheet(page, order)
  // The link leads back to a screen below, and so closes the order's page.
  company.openLink(toRecords)
  await expect(page.locator('iframe[title="Web page"]')).toHaveCount(0)
  await sheet.pay()
  await expect(webPage(page).getByText('Your visit is confirmed')).toBeVisible()
})

test('an order that is paid by link closes the browser once it is paid, and once only', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  company.linkCities.add('HYD')
  await openOrder(app, company, order)
  await webPage(page)
    .getByRole('button', { name: /^Pay ₹/ })
    .click()
  await expect(page.getByText(new URL(company.settings.WEB).port)).toHaveText(/localhost:\d+$/)
  await app.expectAccessible()
  company.log.clear()
  await webPage(page)
    .getByRole('button', { name: /^Pay ₹/ })
    .click()
  await expect(webPage(page).getByText('Your visit is confirmed')).toBeVisible()
  await expect(button(page, 'Done')).toHaveCount(0)
  // The payment's last page, and the order's own.
  expect(company.log.find(PAGE)).toHaveLength(2)
})

test('a page that another page opens lies over it, and going back reloads the first one', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'completed')
  await openOrder(app, company, order)
  const tracking = page.locator('iframe[src*="/web-order/tracking"]')
  for (const name of ['Vital Health Checkup', 'View report']) {
    company.log.clear()
    await webPage(page).getByRole('button', { name }).first().click()
    await expect(tracking).toBeHidden()
    await page.goBack()
    await expect(tracking).toBeVisible()
    await expect.poll(() => company.log.find(PAGE)).toHaveLength(1)
  }
})

test('a file opens beside the app, and each page has exactly one way back', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'completed')
  await openOrder(app, company, order, { settings: { LINK_SHORTENER_HOST: 'localhost' } })
  const title = webPage(page).getByText(`Order ${order.id}`)
  await webPage(page).getByRole('link', { name: 'Download PDF' }).first().click()
  await expect.poll(() => company.log.last({ path: '/files/*' })?.status).toBe(200)
  await expect(title).toBeVisible()

  for (const name of ['How was the visit?', JOURNAL]) {
    await webPage(page).getByRole('link', { name }).click()
    await button(page, 'Back').click()
    await expect(title).toBeVisible()
    await expect(button(page, 'Back')).toHaveCount(0)
  }

  await webPage(page).getByRole('link', { name: 'Explore the results' }).click()
  await expect(webPage(page).getByText(/values are as usual$/)).toBeVisible()
  await button(webPage(page).locator('nav'), 'Back').click()
  await expect(title).toBeVisible()
})

test('a customer who goes back from a slow page can still follow one of its links instead', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'completed')
  await openOrder(app, company, order)
  await webPage(page).getByRole('link', { name: 'How was the visit?' }).click()
  await expect(button(page, 'Back')).toBeVisible()
  company.faults.add({ ...PAGE, harm: { kind: 'unanswered' } })
  await button(page, 'Back').click()
  await expect.poll(() => company.log.last({ path: '/web-order/tracking/*' })?.outcome).toBeUndefined()
  await webPage(page).getByRole('link', { name: 'Terms' }).click()
  await expect(webPage(page).getByRole('heading', { name: /Terms/ })).toBeVisible()
})

test('from an order’s first page every way back leads home, also after a link to another order', async ({
  app,
  company,
  page,
}) => {
  const [order, other] = [orderThatIs(company, 'completed'), orderThatIs(company, 'confirmed')]
  await openOrder(app, company, order)
  const bar = webPage(page).locator('nav')
  for (const leave of [
    () => button(bar, 'Back').click(),
    () => button(bar, 'Home').click(),
    () => page.goBack(),
  ]) {
    await leave()
    await expect(home(app)).toBeVisible()
    await followLink(app, company, order)
  }
  await webPage(page).getByRole('link', { name: JOURNAL }).click()
  await expect(webPage(page).getByText('The Morning Journal')).toBeVisible()
  await followLink(app, company, other)
  await button(bar, 'Back').click()
  await expect(home(app)).toBeVisible()
})

test('a report opens by itself, and leads back to where it was opened', async ({ app, company, page }) => {
  const order = orderThatIs(company, 'completed')
  await openOrder(app, company, order)
  const [patient] = order.patients
  company.openLink({ ROUTE: 'kez-report', ACTION: 'navigate', order: patient!.id, city: 'HYD' })
  await expect(webPage(page).getByRole('heading', { name: patient!.name })).toBeVisible()
  await app.expectAccessible()
  await button(webPage(page).locator('nav'), 'Back').click()
  await expect(webPage(page).getByText(`Order ${order.id}`)).toBeVisible()
})

test('after a logout nothing of the session is left in the pages', async ({
  app,
  company,
  context,
  page,
}) => {
  await openOrder(app, company, orderThatIs(company, 'completed'))
  const site = company.settings.WEB
  expect(await context.cookies(site)).toHaveLength(6)
  company.tokens.revoke(KNOWN_NUMBERS.ordering)
  await app.restart()
  await expect(button(page, 'Login/Signup')).toBeVisible()
  await expect.poll(() => context.cookies(site)).toEqual([])
  await expect
    .poll(async () => (await context.storageState()).origins.find(({ origin }) => origin === site))
    .toBeUndefined()
})
