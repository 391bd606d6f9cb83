import { press, see, type } from './phone/steps'

/** On member details: a doctor from the directory, one from the contacts, and a contact suggested. */
export async function throughDoctor() {
  await press('Add your doctor')
  await type('Search By Name', 'Kurian')
  await press(/George Kurian/)
  await press(/George Kurian/, 'radio')

  await press('Add your doctor')
  await type('Search By Name', 'Varma')
  await press('Add Varma')
  await press('Choose from your contacts')
  await press(/Asha Varma/, 'checkbox')
  await press('Select')
  await type('Name', 'Ash')
  await press(/Asha Varma/)
  await press('Save')
  await see('+91 9845011223')
}
