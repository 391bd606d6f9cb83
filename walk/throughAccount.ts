import { press, see, type } from './phone/steps'

/** On the account's page: adds a doctor from the contacts. */
export async function throughOwnDoctors() {
  await press('Doctors')
  await see('Dr Farah Siddiqui')
  await press('Add New Doctor')
  await press('Choose from your contacts')
  await press(/Asha Varma/, 'checkbox')
  await press('Select')
  await press('Add Doctor')
  await press('Doctors')
  await see('Asha Varma')
}

export async function throughOwnDetails() {
  await type('Your full name', 'Meera')
  await press('Male', 'radio')
  await press('Female', 'radio')
  await press('Save')
  await see('Edit')
}

export async function throughMemberForm() {
  await press('Save')
  await see('Please select a relationship')
  await press(/^Relationship/)
  await press('Sibling', 'radio')
  await type('Mobile number', '+91 98450 11223')
  await press('Delete')
  await press('CANCEL')
}

/** Deletes the account up to the question for the code, and goes back. */
export async function throughDeletion() {
  await press('DELETE MY ACCOUNT')
  await see('TIME LEFT')
  await press('Close')
}
