import { screen } from '@testing-library/react-native/pure'
import { company } from './phone/company'
import { closeSheet, press, see, type, until } from './phone/steps'

/** Goes through all sections for a known member. Saving leads to the member's page. */
export async function throughMemberEditor() {
  await press(/^Date of Birth/)
  await press(/^Blood Type/)
  await press('AB-', 'radio')
  await press('Physical Info')
  await type('Feet', '5')
  await press(/^Weight/)
  await type('Weight', '61')
  await press('Lifestyle Info')
  await press(/^Workout/)
  await press('Regularly', 'radio')
  await press('Family History')
  await press('Add Conditions')
  await press('Diabetes', 'checkbox')
  await closeSheet()
  await press('Update Profile')
  await until('the saved conditions', () => company.log.last({ path: '/health_profile/account/health_tag/' }))
}

/** Begins a new member, and shows the family again. */
export async function throughFamilyIntro() {
  await press('Add Member')
  await see('Create Profile')
  await press('Back')
  await press('Tara Nair')
}

/** The screen has no words, but two shapes. */
export const seeWaves = () => until('two waves', () => screen.UNSAFE_root.findAll(isShape).length > 1)

const isShape = ({ type }: { type: unknown }) => type === 'RNSVGPath'
