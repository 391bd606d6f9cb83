import { screen } from '@testing-library/react-native/pure'
import { company } from './phone/company'
import { closeSheet, press, see, type, until } from './phone/steps'

/** All sections of a known member; what is saved leads to the member's page. */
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

/** A new member is begun, and the family shown again. */
export async function throughFamilyIntro() {
  await press('Add Member')
  await see('Create Profile')
  await press('Back')
  await press('Tara Nair')
}

/** The two shapes of a screen without words. */
export const seeWaves = () => until('two waves', () => screen.UNSAFE_root.findAll(isShape).length > 1)

const isShape = ({ type }: { type: unknown }) => type === 'RNSVGPath'
