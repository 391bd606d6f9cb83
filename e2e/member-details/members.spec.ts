/*
 * Tests the member cards of a booking: choosing people, typing in a new one, errors, items for one
 * person, and requests that fail or come late. `memberCard` finds an open card and `tickOf` the
 * closed one of somebody not in the order, and ticking turns one into the other. The step button
 * checks the cards and brings the first problem into view, or goes on to the question about the
 * address. The server's log and the kept state then show what was sent and stored.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { formOf } from '../support/formOf'
import {
  leaveMemberDetails,
  memberCard,
  openMemberDetails,
  priced,
  stepButton,
} from '../support/memberDetailsSteps'
import { resultCard, searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'
import { asTable } from '../support/storedCart'
import { aPerson, PERSON_ITEMS } from '../support/storedPeople'
import { ageField, BLOOD_COUNT, ESTIMATION, nameField, tickOf } from './memberSteps'

/**
 * Serves both as the fault to add and as the filter for the log, so the two can't drift apart.
 */
const MEMBER_CHANGES = { path: '/customer/relation/*', method: 'PATCH' }
const ADDRESS_QUESTION = 'Where shall we collect your sample?'

test('she books for herself and a person typed in, and meets each error on the way', async ({
  app,
  company,
  page,
}) => {
  await openMemberDetails(app)
  await expect(nameField(memberCard(page))).toHaveValue('Meera Raghavan')
  await expect(tickOf(page, 'Arjun Nair')).toContainText(/\d+ Y \| Male \| SPOUSE/)
  await app.expectAccessible()

  // She is chosen at the start, so this tap takes her out and leaves the order without anybody.
  await tickOf(page, 'Testing for myself').click()
  await expect(page.getByText('No member added')).toBeVisible()
  await stepButton(page).click()
  await expect(page.getByText('Select at least one member or add another member')).toBeInViewport()
  // Taps exactly on the tick. The card opens with its own tick at the same place, and the second tap must not remove
  // her again.
  const { width } = (await tickOf(page, 'Meera Raghavan').boundingBox())!
  // The tap lands 25 pixels from the right edge.
  await tickOf(page, 'Meera Raghavan').dblclick({ position: { x: width - 25, y: 33 } })
  await expect(nameField(memberCard(page))).toBeVisible()

  await button(page, 'Add another member').click()
  const guest = memberCard(page, 'Member 5')
  await expect(nameField(guest)).toBeInViewport()
  await priced(page)
  // Without this the new card would have its test, and the last of the four errors below wouldn't
  // show.
  await button(guest, 'Remove Complete Blood Count').click()
  await stepButton(page).click()
  await expect(guest.getByRole('alert')).toHaveText([
    'Enter member’s name',
    'Enter valid age',
    'Select a gender',
    'Add test / checkup',
  ])
  // Of several errors, the first field gets the focus, so the typing below needs no click.
  await expect(nameField(guest)).toBeFocused()
  await expect(nameField(guest)).toBeInViewport()
  await app.expectAccessible()

  // The digit is refused and the space before it doesn't stay either, so the next typing starts
  // with a space to give "Nila Iyer".
  await page.keyboard.type('Nila 7')
  await expect(guest.getByText('Only english alphabets are allowed')).toBeVisible()
  await expect(nameField(guest)).toHaveValue('Nila')
  await page.keyboard.type(' Iyer')
  // An age can be a number and still be refused: 1 isn't valid here, 28 is.
  await ageField(guest).fill('1')
  await stepButton(page).click()
  await expect(guest.getByRole('alert').first()).toHaveText('Enter valid age')
  await expect(ageField(guest)).toBeFocused()

  // The search screen gets the typed data.
  await ageField(guest).fill('28')
  await button(guest, 'Add test / checkup').click()
  await expect(page.getByText("Nila Iyer's cart")).toBeVisible()
  await searchField(page).fill('hba1c')
  await page.getByRole('tab', { name: /^TESTS/ }).click()
  await button(resultCard(page, 'HbA1c'), 'Add HbA1c').click()
  await button(page, "Add to member's cart").click()
  // Coming back from the search has to show the same card again, with the age typed before
  // leaving.
  await expect(ageField(guest)).toBeInViewport()
  await expect(ageField(guest)).toHaveValue('28')
  await expect(guest.getByText('HbA1c')).toBeVisible()
  await expect(page.getByText('₹688', { exact: true })).toBeVisible()

  await guest.getByRole('radio', { name: 'Female' }).click()
  await stepButton(page).click()
  await expect(page.getByText('Please select an option from below')).toBeInViewport()
  await page.getByRole('radio', { name: 'No prescribing doctor' }).click()

  // The age changes right before the button is pressed. The estimation must carry 29, not the 28
  // it had earlier.
  await ageField(guest).fill('29')
  await stepButton(page).click()
  const addresses = page.getByRole('dialog', { name: ADDRESS_QUESTION })
  await atRest(addresses)
  // The first person goes under plain names, and the others are numbered from 0.
  await expect
    .poll(() => formOf(company.log.last(ESTIMATION)))
    .toMatchObject({
      patient_name: 'Meera Raghavan',
      'additional_patient_details[0]patient_name': 'Nila Iyer',
      'additional_patient_details[0]age': '29',
    })
  // Somebody typed in for this order must not change the saved family, so up to here the log may
  // hold nothing but reading requests.
  expect(company.log.find({ path: '/customer/relation/*' }).filter(({ method }) => method !== 'GET')).toEqual(
    [],
  )

  // Going back closes the dialog and leaves the cards as they were.
  await page.goBack()
  await expect(addresses).toBeHidden()
  await button(guest, 'Remove member').click()
  const question = page.getByRole('dialog', { name: 'Remove member?' })
  await atRest(question)
  await expect(question).toContainText('Nila Iyer')
  await button(question, 'Yes, Remove').click()
  await expect(guest).toBeHidden()
})

test('an item is added for one member from a product’s page', async ({ app, page }) => {
  await openMemberDetails(app)
  await tickOf(page, 'Arjun Nair').click()
  // Arjun's card is the one labelled "Member 1", while `memberCard` without a name finds hers.
  const arjun = memberCard(page, 'Member 1')
  await button(arjun, 'Add test / checkup').click()
  await searchField(page).fill('hba1c')
  await page.getByRole('tab', { name: /^TESTS/ }).click()
  await button(resultCard(page, 'HbA1c'), 'View Details').click()
  await page.getByRole('heading', { name: /HbA1c/ }).first().waitFor()
  // This is the bar's button. It also leads back.
  await button(page, 'Add to Cart').last().click()

  await expect(arjun.getByText('HbA1c')).toBeVisible()
  // The item went to one person only: her card keeps its blood count and doesn't get the HbA1c.
  await expect(memberCard(page).getByText('Complete Blood Count')).toBeVisible()
  await expect(memberCard(page).getByText('HbA1c')).toBeHidden()
  // One step back reaches the home screen, so the search and the product's page mustn't be left in
  // the history.
  await button(page, 'Back').click()
  await expect(app.tab('Home')).toBeVisible()
})

test('in a long list the first incomplete card is found, and keeps its typing to itself', async ({
  app,
  page,
}) => {
  // Indexes run from 0 to 7, and the last two people have no name. "Member 6" is therefore the
  // seventh person.
  const people = Array.from({ length: 8 }, (_, index) => aPerson(index, index >= 6 ? { name: '' } : {}))
  await openMemberDetails(app, { cart: PERSON_ITEMS, kept: { patients: asTable(people) } })
  // The first card is typed into before the jump down the list. Its text must not turn up in the
  // cards further down.
  await nameField(memberCard(page)).fill('Typed Here')
  await stepButton(page).click()

  const name = nameField(memberCard(page, 'Member 6'))
  await expect(name).toBeFocused()
  await expect(name).toBeInViewport()
  await expect(name).toHaveValue('')
  // Typed without naming a field, so it also proves that the focus went to the right card. Once
  // this name is filled, the button finds the next empty one.
  await page.keyboard.type('Seventh')
  await stepButton(page).click()
  await expect(nameField(memberCard(page, 'Member 7'))).toBeFocused()
  await expect(nameField(memberCard(page, 'Member 7'))).toHaveValue('')
  const names = async () =>
    Object.values<{ name: string }>((await app.kept('patients')).entities).map(each => each.name)
  // The second to the sixth person keep their names, the two typed names stand at their own
  // places, and the last is still empty. Storing may lag behind, so this polls.
  await expect
    .poll(names)
    .toEqual(['Typed Here', ...people.slice(1, 6).map(each => each.name), 'Seventh', ''])
})

test('a new card comes into view below a long one', async ({ app, page }) => {
  await openMemberDetails(app, { cart: PERSON_ITEMS, kept: { patients: asTable([aPerson(0)]) } })
  await button(page, 'Add another member').click()
  await expect(memberCard(page)).not.toBeInViewport()
  await expect(nameField(memberCard(page, 'Member 1'))).toBeInViewport()
})

test('she goes on while the member update, the lead and her doctors fail', async ({ app, company, page }) => {
  // All three requests are refused from the start, and none of them may hold up the booking.
  for (const request of [MEMBER_CHANGES, { path: '/customer/lead/' }, { path: '/customer/doctors/' }])
    company.faults.add({ ...request, harm: { kind: 'refused', status: 500 } })
  await openMemberDetails(app)
  await nameField(memberCard(page)).fill('Meera R')
  await tickOf(page, 'Arjun Nair').click()
  await nameField(memberCard(page, 'Member 1')).fill('Arjun K Nair')
  await leaveMemberDetails(page)

  await atRest(page.getByRole('dialog', { name: ADDRESS_QUESTION }))
  // One element means a single change in the log: Arjun's, answered with 500. Her own new name
  // isn't sent along this path.
  await expect
    .poll(() => company.log.find(MEMBER_CHANGES))
    .toMatchObject([{ path: expect.stringContaining('/2002/'), json: { name: 'Arjun K Nair' }, status: 500 }])
})

test('she books for her family though her record was refused at the start', async ({
  app,
  company,
  page,
}) => {
  const RECORD = { method: 'GET', path: '/customer/' }
  const mend = company.faults.add({ ...RECORD, harm: { kind: 'refused', status: 500 } })
  await app.open({ as: 'returning', cart: [BLOOD_COUNT] })
  // More than one request in the log shows that the app has asked again after a refusal. Only then
  // is the fault taken away.
  await expect.poll(() => company.log.find(RECORD).length).toBeGreaterThan(1)
  mend()
  await button(page, 'Proceed').click()
  await expect(nameField(memberCard(page))).toHaveValue('Meera Raghavan')
})

test('the existing order is offered once, and a family that arrives late is still shown', async ({
  app,
  page,
}) => {
  // The promise's function runs at once, so `letThrough` is the real one before anything can call
  // it. Every request for her record waits on the same promise, and later ones pass without delay.
  let letThrough = () => {}
  const isLetThrough = new Promise<void>(resolve => (letThrough = resolve))
  await page.route('**/customer/', route => isLetThrough.then(() => route.continue()))
  await app.open({ as: 'returning', cart: [BLOOD_COUNT] })
  await button(page, 'Proceed').click()
  const prompt = page.getByRole('dialog', { name: 'Existing order' })
  await atRest(prompt)
  await button(prompt, 'No, create a new order').click()
  // The prompt is answered while her record is still held back, so the page has nobody to show
  // yet.
  await expect(page.getByText('No member added')).toBeVisible()
  letThrough()
  await expect(nameField(memberCard(page))).toHaveValue('Meera Raghavan')

  // Enters the booking a second time, where the prompt must not come again.
  await button(page, 'Back').click()
  await button(page, 'Proceed').click()
  await priced(page)
  await button(page, 'Remove Complete Blood Count').click()
  // Checked after the prices and a tap have gone through, so a second prompt would have had time
  // to appear.
  await expect(prompt).toBeHidden()

  // If there is nothing left to book, going back ends the booking.
  await expect(page.getByText('1 member added')).toBeVisible()
  await page.goBack()
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
  // The home screen alone isn't enough: the people kept for the booking have to be gone too.
  await expect.poll(async () => (await app.kept('patients')).ids).toEqual([])
})
