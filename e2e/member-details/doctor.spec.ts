/*
 * Tests how the prescribing doctor is chosen on the member details: from the known doctors, from
 * the directory, by typing or from the phone's contacts. The answers are radio buttons on the
 * page, and the other ways lead through the sheet "Add Your Doctor", which `searchFor` opens and
 * `save` closes. The tests then look at what leaves the page: the estimation request, the
 * analytics events and the kept cart.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { expect, test, type App } from '../support/app'
import { button } from '../support/button'
import { openMemberDetails, priced, stepButton } from '../support/memberDetailsSteps'
import { atRest, expectBetweenSystemBars } from '../support/sheets'

const NOT_CHOSEN = 'Please select an option from below'
const SENT_AN_ORDER = 'We have received an order from your doctor'

const answer = (page: Page, name: string) => page.getByRole('radio', { name })
const answers = (page: Page) => page.getByRole('radiogroup', { name: 'Who is your prescribing doctor?' })
const sheetOf = (page: Page) => page.getByRole('dialog', { name: 'Add Your Doctor' })
const nameField = (page: Page) => sheetOf(page).getByRole('textbox', { name: 'Name', exact: true })
const numberField = (page: Page) => sheetOf(page).getByRole('textbox', { name: 'Phone Number' })

/**
 * Opens the sheet and types with the keyboard, without naming a field, so the text lands wherever
 * the focus is. That's why the sheet has to be at rest and the search field focused first.
 */
async function searchFor(page: Page, text: string) {
  await button(page, 'Add your doctor').click()
  await atRest(sheetOf(page))
  await expect(page.getByPlaceholder('Search By Name')).toBeFocused()
  await page.keyboard.type(text)
}

/**
 * For a doctor that is accepted, since the sheet has to close. Where errors are expected, the test
 * presses "Save" itself.
 */
async function save(page: Page) {
  await button(sheetOf(page), 'Save').click()
  await expect(sheetOf(page)).toBeHidden()
}

/**
 * The prices have to settle before the button is pressed. An address in the dialog that opens
 * proves that the step was taken.
 */
async function expectNextStep(page: Page) {
  await priced(page)
  await stepButton(page).click()
  await expect(page.getByRole('dialog').getByText('Magnolia Court')).toBeVisible()
}

/**
 * Events may arrive late, so this polls. Other events in between and a different order don't
 * matter.
 */
const expectEvents = (app: App, names: string[]) =>
  expect.poll(() => app.eventsAt('mixpanel')).toEqual(expect.arrayContaining(names))

/**
 * Turns the form parts of the latest estimation into an object, so a part named `doctor_name` is
 * read as `doctor_name`. Without a request or parts the object is empty, which lets a poll go on
 * instead of throwing.
 */
const lastEstimation = (company: Company) =>
  Object.fromEntries(
    company.log
      .last({ path: '/order/customer/cart-estimation/' })
      ?.parts?.map(({ name, text }) => [name, text]) ?? [],
  )

test('the doctor who sent the order is chosen for one person; for two, one is found in the directory', async ({
  app,
  company,
  page,
}) => {
  await openMemberDetails(app)
  await expect(answer(page, 'Dr Anil Menon')).toBeChecked()
  // The texts of neighbouring elements are joined without a space, hence "Clinic24".
  await expect(answers(page)).toContainText(`Sunrise Diagnostics & Clinic24, MG Road${SENT_AN_ORDER}`)
  await expect(answer(page, 'Dr Sunita Kamath')).toContainText('+91 9800000101')

  // The doctor was chosen beforehand for one person. A second person takes that choice away, and
  // the page doesn't go on until the question is answered.
  await page.getByRole('checkbox', { name: 'Arjun Nair' }).click()
  await expect(answer(page, 'Dr Anil Menon')).not.toBeChecked()
  await priced(page)
  await stepButton(page).click()
  await expect(page.getByText(NOT_CHOSEN)).toBeInViewport()
  await expect(answer(page, 'No prescribing doctor')).toBeInViewport()

  await searchFor(page, 'kuri')
  const result = sheetOf(page).getByRole('button', { name: 'George Kurian' })
  await expect(result).toBeVisible()
  await expectBetweenSystemBars(sheetOf(page))
  await app.expectAccessible()
  await result.click()
  await expect(sheetOf(page)).toBeHidden()
  await expect(answer(page, 'George Kurian')).toBeChecked()
  await expect(answer(page, 'George Kurian')).toHaveText('George KurianCity Care Centre38, 100 Feet Road')
  // A doctor from the directory can't be edited, unlike one typed in, as the next test shows.
  await expect(button(page, 'Edit George Kurian')).toBeHidden()
  await expect(page.getByText(NOT_CHOSEN)).toBeHidden()
  await expectEvents(app, [
    'search_or_add_doctor_clicked',
    'add_search_doctor_search_query',
    'searchedDoctorSelected',
  ])

  // The directory doesn't have this doctor's number.
  await expect.poll(async () => (await app.kept('newCart')).selectedDoctor.name).toBe('George Kurian')
  // The poll above has seen the choice in the kept cart, so the restart can't come before it is
  // stored.
  await app.restart()
  await button(page, 'Proceed').click()
  await expect(answer(page, 'George Kurian')).toBeChecked()
  await expect
    .poll(() => lastEstimation(company))
    .toMatchObject({ doctor_name: 'George Kurian', doctor_number: '123' })
})

test('with the known doctors failing, she types her doctor in, corrects him and goes on', async ({
  app,
  company,
  page,
}) => {
  company.faults.add({ path: '/customer/doctors/', harm: { kind: 'refused', status: 500 } })
  // The message may be gone again by the time the page is open, so the waiting for it begins
  // first. A timeout of 0 leaves the wait without a limit of its own, however long the opening
  // takes.
  await Promise.all([
    page.getByText('Unable to fetch the recent doctors').waitFor({ timeout: 0 }),
    openMemberDetails(app),
  ])
  // The array holds one text, so exactly one answer may be left.
  await expect(answers(page).getByRole('radio')).toHaveText(['No prescribing doctor'])

  await searchFor(page, 'Dr Bose ')
  await button(page, 'Add Dr Bose').click()
  await expect(numberField(page)).toBeFocused()
  // The 5 doesn't stay, as no Indian mobile number starts with it, and neither does the hyphen:
  // "598-4" leaves "984".
  await page.keyboard.type('598-4')
  await expect(numberField(page)).toHaveValue('984')
  // A name made of a space counts as empty, and three digits are too few, so both errors show at
  // once.
  await nameField(page).fill(' ')
  await button(page, 'Save').click()
  await expect(sheetOf(page).getByRole('alert')).toHaveText([
    "Please enter doctor's name",
    'Please enter a 10 digit mobile number',
  ])
  await app.expectAccessible()
  // The spaces around the name aren't kept: the edit form further down has exactly "Dr Bose".
  await nameField(page).fill(' Dr Bose ')
  await expect(sheetOf(page).getByRole('alert')).toHaveCount(0)
  // The number may be left out, but not half typed: "984" was refused, while an empty field is
  // saved.
  await numberField(page).clear()
  await save(page)
  await expect(answer(page, 'Dr Bose')).toHaveText('Dr Bose')

  await button(page, 'Edit Dr Bose').click()
  await atRest(sheetOf(page))
  await expect(nameField(page)).toHaveValue('Dr Bose')
  await numberField(page).fill('9845012345')
  await save(page)
  await expect(answer(page, 'Dr Bose')).toHaveText('Dr Bose+91 9845012345')
  await expect(answer(page, 'Dr Bose')).toBeChecked()
  await expectEvents(app, [
    'add_search_doctor_new_doctor_create_clicked',
    'app_member_doctor_trust_new_doctor_added_nof',
  ])
  await expectNextStep(page)
})

test('a doctor comes from the contacts, which from then on are suggested for a typed name', async ({
  app,
  page,
}) => {
  await openMemberDetails(app, { as: 'delhi', at: 'noida' })
  await searchFor(page, 'Varma')
  await button(page, 'Add Varma').click()
  await expect(numberField(page)).toBeFocused()
  await button(page, 'Choose from your contacts').click()

  const picker = page.getByRole('dialog', { name: 'Select Contact' })
  const contacts = picker.getByRole('checkbox')
  const search = picker.getByPlaceholder('Search Contacts')
  await expect(picker.getByTestId('select-user-0')).toHaveText('Amma 094480 55667')
  await atRest(picker)
  // Capitals don't matter to the search: "ER" finds both "Merchant" and "plumber".
  await search.fill('ER')
  // Capital letters come first.
  await expect(picker.getByTestId('select-user-0')).toContainText('Zoya Merchant')
  await expect(picker.getByTestId('select-user-1')).toContainText('plumber Raju')
  await expect(contacts).toHaveCount(2)
  await search.fill('rani')
  const asha = contacts.filter({ hasText: 'Dr Asha Rani Varma' })
  // The first tap chooses her and the second takes her back, which hides "Select". The third
  // chooses her again for the steps below.
  await asha.click()
  await asha.click()
  await expect(button(picker, 'Select')).toBeHidden()
  await asha.click()
  await app.expectAccessible()
  // The clinic isn't offered, since its first number is a landline.
  await search.fill('clinic')
  // She is filtered out as well but stays chosen, since "Select" still takes her over.
  await expect(contacts).toHaveCount(0)
  // "Save" lies under "Select", at the same place.
  await button(picker, 'Select').dblclick()
  await expect(picker).toBeHidden()
  // The fields can still be read, so the second click of the double click didn't save and close
  // the sheet. The contact's full name has replaced the typed "Varma".
  await expect(nameField(page)).toHaveValue('Dr Asha Rani Varma')
  await expect(numberField(page)).toHaveValue('9900112233')
  await atRest(sheetOf(page))

  // The back button only closes the list. Leaving the field does the same.
  const typedAsItIs = page.getByText(/^\+Add ‘/)
  await nameField(page).fill('sha')
  await expect(typedAsItIs).toHaveText('+Add ‘sha’')
  await page.goBack()
  await expect(typedAsItIs).toBeHidden()
  // A changed text opens the list again after it was closed.
  await nameField(page).fill('shar')
  await expect(typedAsItIs).toHaveText('+Add ‘shar’')
  await nameField(page).blur()
  await expect(typedAsItIs).toBeHidden()

  await nameField(page).fill('sharm')
  // Leaving the field closes the list, so the tap on a suggestion has to count before that
  // happens. From "+91 98450-11223" the field gets the ten digits without the country code and the
  // hyphen.
  await button(page, 'Dr Vivek Sharma (+91 98450-11223)').tap()
  await expect(numberField(page)).toHaveValue('9845011223')
  await save(page)
  await expect(answer(page, 'Dr Vivek Sharma')).toBeChecked()
})
