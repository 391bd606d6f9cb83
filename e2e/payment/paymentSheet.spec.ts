/*
 * Pays an order that is due from its own page and checks how the sheet above that page can be left
 * at each stage. Both tests take a queued order, open its tracker and press the same Pay button
 * again and again, so every way out must leave the page ready for another try. Faults at the
 * company stretch or break single stages, from the start of the payment to the bank's work.
 */
import { orderThatIs, openTracker } from '../order-tracking/trackerSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { paymentSheet } from '../support/paymentSheet'

test('an order that is due is paid over the app, after a refusal and three ways back', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  const pay = button(page, `Pay ₹${order.totalRupees}`)
  await openTracker(app, company, order)
  // Functions, not promises: each way out may start only once its own sheet is open.
  const leave: ((shown: Awaited<ReturnType<typeof paymentSheet>>) => Promise<unknown>)[] = [
    shown => shown.refuse(),
    shown => shown.cancel(),
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
  ]
  for (const way of leave) {
    await pay.click()
    const shown = await paymentSheet(page, order)
    await app.expectAccessible()
    // Nobody can reach the app below, not even a screen reader.
    await expect(page.locator('#root')).toHaveAttribute('inert')
    await way(shown)
    await expect(shown.sheet).toHaveCount(0)
  }
  expect(order.isPaid).toBe(false)

  await pay.click()
  await (await paymentSheet(page, order)).pay()
  await expect(page.getByText(/^Your payment of/)).toHaveText(
    `Your payment of  ₹ ${order.totalRupees} is received.`,
  )
  expect(order.isPaid).toBe(true)
})

test('a payment that can’t be opened is left at once, and a bank at work can’t be left', async ({
  app,
  company,
  page,
}) => {
  const order = orderThatIs(company, 'queued')
  const pay = button(page, `Pay ₹${order.totalRupees}`)
  const sheet = page.getByRole('dialog', { name: 'Payment' })
  await openTracker(app, company, order)

  const start = { path: '/payments/process/' }
  // Only the first start fails. The later clicks get past it and reach the payment page.
  company.faults.add({ ...start, harm: { kind: 'refused', status: 500 }, times: 1 })
  await pay.click()
  // The answer is awaited first, because a count of 0 would also hold before the sheet had ever
  // opened.
  await expect.poll(() => company.log.last(start)?.status).toBe(500)
  await expect(sheet).toHaveCount(0)
  // An answer that never comes keeps the sheet at "Opening your payment…" until endWait is called.
  const endWait = company.faults.add({ method: 'GET', path: '/pay/*', harm: { kind: 'unanswered' } })
  for (const leave of [() => button(page, 'Cancel').click(), () => page.goBack()]) {
    await pay.click()
    await expect(sheet.getByRole('status')).toHaveText('Opening your payment…')
    await app.expectAccessible()
    await leave()
    await expect(sheet).toHaveCount(0)
  }
  endWait()

  // For six seconds the bank is at work. Back and Escape fall into this time and must not close
  // the sheet, which goes by itself once the payment is received.
  company.faults.add({ method: 'POST', path: '/pay/*', harm: { kind: 'slow', ms: 6_000 } })
  await pay.click()
  await (await paymentSheet(page, order)).pay()
  await page.goBack()
  await page.keyboard.press('Escape')
  await expect(sheet).toBeVisible()
  await expect(page.getByText(/^Your payment of/)).toBeVisible()
  await expect(sheet).toHaveCount(0)
})
