/*
 * Leads the web page inside the app from host to host and checks when the bar names the host.
 * Another host is named, the company's own is not, and neither a false message from the page nor
 * its silence may change that.
 */
import { FOREIGN_PATH } from '../../services/pages/foreignPage'
import { expect, test } from '../support/app'
import { button } from '../support/button'

test('the bar names the host of a page, wherever a link has led, unless the page is the company’s', async ({
  app,
  company,
  page,
}) => {
  const terms = `${company.settings.WEB}/terms`
  const { port } = new URL(terms)
  const link = `http://localhost:${port}${FOREIGN_PATH}`
  await app.open({ as: 'returning' })
  await app.tab('Home').waitFor()
  const host = page.getByText(`localhost:${port}`)
  const frame = page.frameLocator('iframe[title="Web page"]:visible')
  // Navigates from within the frame, as a link on the page would, so the app isn't told by the
  // test where the page goes.
  const goTo = (address: string) =>
    frame.locator('body').evaluate((_body, url) => window.location.assign(url), address)

  company.openLink({
    ROUTE: 'webview-page',
    ACTION: 'navigate',
    link,
    openOutSideApp: 'false',
    showTopBar: 'true',
  })
  await expect(host).toBeVisible()
  await app.expectAccessible()
  await goTo(terms)
  await expect(frame.getByRole('heading', { name: /terms/i }).first()).toBeVisible()
  await expect(button(page, 'Back')).toBeVisible()
  await expect(host).toHaveCount(0)
  await goTo(link)
  await expect(host).toBeVisible()

  // A page can lie about its address.
  const impostor = { url: terms, title: 'Terms' }
  // The promise is wrapped in an object because evaluateHandle would wait for a bare one, and the
  // message is sent only afterwards.
  const answer = await page.evaluateHandle(() => ({
    drawn: new Promise(resolve =>
      window.addEventListener('message', () => requestAnimationFrame(() => setTimeout(resolve))),
    ),
  }))
  await frame
    .locator('body')
    .evaluate((_body, page) => window.parent.postMessage({ kind: 'page', page, key: '' }, '*'), impostor)
  // Once the app has had the message and a frame to draw in, a host that still stands there means
  // something.
  await answer.evaluate(({ drawn }) => drawn)
  await expect(host).toBeVisible()

  // A page that sends no messages to the app.
  const silent = 'https://www.velzin.com.customer-account.evil.in'
  await page.route(`${silent}/**`, route =>
    route.fulfill({ contentType: 'text/html', body: 'Your code, please' }),
  )
  // This host begins like a familiar address but ends in another domain, so the bar must show it
  // whole.
  await goTo(`${silent}/login`)
  await expect(page.getByText(new URL(silent).host)).toBeVisible()
})
