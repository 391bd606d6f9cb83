/*
 * Describes the booking journey as a table of views that Customer.goTo walks through. At each look
 * goTo takes the first entry whose sign is visible, so the order of the keys is a rule: failures,
 * dialogs and web pages that may cover a screen stand above it, and home stands last. An act does
 * one screen's work and returns; the next look decides where she is. goTo swallows a failed act
 * and may run the same one again, so the acts that fill the cart and the member list first check
 * what is already there.
 */
import type { Page } from '@playwright/test'
import { memberCard, stepButton } from '../support/memberDetailsSteps'
import { resultCard, searchField } from '../support/searchSteps'
import { codeField } from '../support/signInSteps'
import { type Customer, pressing, type Views } from './customer'

/** The people that she types into the form. */
const PEOPLE = [
  { card: 'Testing for myself', name: 'Asha Rao', age: '41' },
  { card: 'Member 1', name: 'Nila Iyer', age: '68' },
]
export const PATIENTS = PEOPLE.map(({ name }) => name)
const PRODUCTS = { TESTS: 'Vitamin B12', CHECKUPS: 'Full Body Checkup' }

const paymentPage = (page: Page) => page.frameLocator('iframe[title="Payment"]')
const payButton = (page: Page) => paymentPage(page).getByRole('button', { name: /^Pay / })
/**
 * Takes in a frame with any other title or none. Actions on a frame locator are strict, so two
 * such frames at once would make them fail.
 */
const orderPage = (page: Page) => page.frameLocator('iframe:not([title="Payment"])')
const nameField = ({ page }: Customer) => page.getByLabel('Full Name', { exact: true })
const numberField = ({ page }: Customer) => page.getByLabel('Mobile number', { exact: true })
const orderCard = ({ page }: Customer) => page.getByTestId('order-card').getByRole('button')

/** From the first start of the app to the page of an order for two, paid with a coupon. */
export const BOOKING: Views = {
  // One sheet may lie over another.
  failure: pressing(
    ({ button }) =>
      button(/^(Try again|Try Again|Book another slot)$/)
        .filter({ visible: true })
        .last(),
    true,
  ),
  lapsedSlot: pressing(
    ({ page }) => page.getByRole('dialog').getByRole('button', { name: 'Select Slot' }),
    true,
  ),
  unservedPlace: pressing(({ button }) => button('Close'), true),
  name: {
    sign: nameField,
    async act(customer) {
      await customer.type(nameField(customer), PATIENTS[0]!)
      await customer.press(customer.button('Done'))
    },
  },
  code: {
    sign: ({ page }) => codeField(page),
    async act({ number, company, page, press, button, type }) {
      // With no code at hand she asks for a new one and types nothing. If the view stays the same,
      // the next look comes back here and reads the code again.
      const code = company.otpFor(number)
      // The answer to the code got lost, but the code has been used.
      if (!code) await press(page.getByRole('link', { name: 'Resend OTP' }))
      // The app sends a complete code by itself, but only once.
      else if ((await codeField(page).inputValue()) === code) await press(button('Proceed'))
      else await type(codeField(page), code)
    },
  },
  number: {
    sign: numberField,
    async act(customer) {
      await customer.type(numberField(customer), customer.number)
      await customer.press(customer.button('Continue'))
    },
  },
  welcome: pressing(({ button }) => button('Login/Signup')),
  coupon: pressing(({ page }) => page.getByRole('dialog', { name: 'Coupon' }).getByRole('button'), true),
  payment: pressing(({ page }) => payButton(page)),
  openingPayment: {
    sign: ({ page }) => page.getByRole('dialog', { name: 'Payment' }).getByRole('button', { name: 'Cancel' }),
    // Gives the payment frame four seconds to show its button. If it comes, nothing is pressed
    // here and the payment entry above wins the next look; if not, she cancels and goes on from
    // whatever view shows then.
    act: ({ page, press, button }) =>
      payButton(page)
        .waitFor({ timeout: 4_000 })
        .catch(() => press(button('Cancel'))),
    isNotice: true,
  },
  order: {
    sign: ({ page }) => orderPage(page).getByRole('heading', { name: 'Your visit is confirmed' }),
    act: async () => undefined,
  },
  unpaidOrder: pressing(({ page }) => orderPage(page).getByRole('button', { name: /^Pay ₹/ }), true),
  bank: {
    sign: ({ page }) => page.getByText('DO NOT CLOSE OR REFRESH THIS PAGE'),
    act: async () => undefined,
    isNotice: true,
  },
  summary: {
    sign: ({ button }) => button(/^(Pay ₹\d+ & Confirm|Confirm Order)$/),
    async act({ press, button }) {
      // isVisible answers at once, without waiting. While the coupon is on offer she takes it, and
      // the coupon entry above deals with the dialog; once the offer is gone, the same act presses
      // the pay button.
      const apply = button('Apply VELZIN20')
      await press((await apply.isVisible()) ? apply : button(/^Pay ₹/))
    },
  },
  slots: pressing(({ button }) => button('Confirm Slot')),
  addressForm: {
    sign: ({ button }) => button('Save Address and Proceed'),
    async act({ page, type, press, button }) {
      await type(page.getByRole('textbox', { name: 'Address', exact: true }), 'Third floor')
      await press(button('Save Address and Proceed'))
    },
  },
  map: {
    sign: ({ button }) => button('Enter Complete Address'),
    // If the map couldn't name the place, this button can't be pressed.
    act: ({ press, button }) =>
      press(button('Enter Complete Address')).catch(() => press(button('Locate me'))),
  },
  savedAddresses: pressing(({ page }) =>
    page.getByRole('dialog').getByRole('button', { name: /Third floor/ }),
  ),
  members: {
    sign: ({ page }) => stepButton(page),
    async act({ page, type, press, button }) {
      for (const { card, name, age } of PEOPLE) {
        const form = memberCard(page, card)
        // Adds a card only if it isn't there yet, so a second run after a failed press refills
        // Member 1 instead of adding another person.
        if (!(await form.isVisible())) await press(button('Add another member'))
        await type(form.getByRole('textbox', { name: 'Full name' }), name)
        await type(form.getByRole('textbox', { name: 'Age' }), age)
        await press(form.getByRole('radio', { name: 'Female' }))
      }
      await press(page.getByRole('radio', { name: 'No prescribing doctor' }))
      await press(stepButton(page))
    },
  },
  search: {
    sign: ({ page }) => searchField(page),
    async act({ page, type, press, button }) {
      await type(searchField(page), 'b12')
      for (const [tab, name] of Object.entries(PRODUCTS)) {
        await press(page.getByRole('tab', { name: new RegExp(`^${tab}`) }))
        const add = resultCard(page, name).getByRole('button', { name: /^Add/ })
        // A product already in the cart is skipped, which matters when this act runs again. A
        // result that doesn't appear within four seconds rejects the call, ends the act and leaves
        // goTo to look anew.
        if ((await add.innerText({ timeout: 4_000 })) !== 'Added') await press(add)
      }
      await press(button('Proceed'))
    },
  },
  cart: pressing(({ button }) => button('Proceed')),
  orderCard: { sign: orderCard, act: customer => customer.press(orderCard(customer).last()) },
  home: pressing(({ button }) => button(/^Search/)),
}
