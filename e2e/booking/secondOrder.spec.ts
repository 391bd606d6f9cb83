/*
 * Takes one newcomer from sign-in to a paid order and then into a second cart, to see what is
 * carried over. In the first pass the test fills in the member card, the doctor and the address by
 * hand, then reads the order and the member from the company's own records. In the second it types
 * nothing: the age, the gender and the doctor have to come from the first order. The card locators
 * are built once and resolve anew on each use, so they serve both passes.
 */
import { expectTracking, payButton } from '../payment/summarySteps'
import { confirm, ITEMS, NOW, test } from '../slots/slotSteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import { memberCard, priced, stepButton } from '../support/memberDetailsSteps'
import { paymentSheet } from '../support/paymentSheet'
import { openProduct, productLink } from '../support/productPageSteps'
import { signIn } from '../support/signInSteps'

const NUMBER = '9876543210'

test('a newcomer with initials in her name books, and her second order knows her and her doctor', async ({
  app,
  company,
  page,
}) => {
  test.slow()
  await app.open({ now: NOW })
  await signIn(page, company, NUMBER)
  await page.getByLabel('Full Name').fill('K. S. Raju')
  await button(page, 'Done').click()
  await openProduct(page, company, 'test', ITEMS.bloodCount)
  await button(page, 'Add to Cart').click()
  await button(page, 'Proceed').click()

  const card = memberCard(page)
  const name = card.getByRole('textbox', { name: 'Full name' })
  const age = card.getByRole('textbox', { name: 'Age' })
  await expect(name).toHaveValue('K S Raju')
  await age.fill('29')
  await card.getByRole('radio', { name: 'Female' }).click()
  await button(page, 'Add your doctor').click()
  await page.getByPlaceholder('Search By Name').fill('Dr Bose')
  await button(page, 'Add Dr Bose').click()
  const number = page.getByRole('textbox', { name: 'Phone Number' })
  await expect(number).toBeFocused()
  // The field keeps ten digits: typing 919845011223 loses its leading 91 and leaves 9845011223.
  // The paste below must end the same way despite its plus sign and spaces.
  await page.keyboard.type('919845011223')
  await expect(number).toHaveValue('9845011223')
  await number.clear()
  // This pastes the text.
  await page.keyboard.insertText('+91 98450 11223')
  await expect(number).toHaveValue('9845011223')
  await button(page, 'Save').click()
  await priced(page)
  await stepButton(page).click()
  await button(page, 'Enter Complete Address').click()
  await page.getByRole('textbox', { name: 'Address', exact: true }).fill('Third floor')
  await button(page, 'Save Address and Proceed').click()
  await confirm(page)
  await payButton(page).click()
  // The order is made after the press, so the test polls for it. The index just below relies on
  // there being one.
  await expect.poll(() => company.orders.ofCustomer(NUMBER)).toHaveLength(1)
  const order = company.orders.ofCustomer(NUMBER)[0]!
  await (await paymentSheet(page, order)).pay()
  await expect(page.getByText('Payment Successful')).toBeVisible()
  const [self] = company.customers.get(NUMBER)!.members
  // The member keeps the name as typed at sign-in, dots included, while the order carries the
  // card's form without them. The shared id ties the two together.
  expect(self).toMatchObject({ name: 'K. S. Raju', gender: 'f' })
  expect(order.patients).toMatchObject([{ name: 'K S Raju', memberId: self!.id }])

  await expectTracking(page, order)
  await page.goBack()
  await expect(app.tab('Home')).toBeVisible()
  company.openLink(productLink('test', ITEMS.fasting))
  await button(page, 'Add to Cart').click()
  await button(page, 'Proceed').click()
  await expect(name).toHaveValue('K S Raju')
  await expect(age).toHaveValue('29')
  await expect(card.getByRole('radio', { name: 'Female' })).toBeChecked()
  await expect(page.getByRole('radio', { name: 'Dr Bose' })).toHaveText('Dr Bose+91 9845011223')
})
