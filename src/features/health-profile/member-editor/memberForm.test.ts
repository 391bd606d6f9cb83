/*
 * Checks the form's pure functions: the fault messages, the request body, the body mass index, the
 * filling from an account and the age. Most cases start from one complete member and change a few
 * fields, so a different result comes from those fields alone.
 */
import {
  bmiOf,
  calculateAge,
  EMPTY_FORM,
  faultIn,
  formsOf,
  memberBodyOf,
  type MemberFormData,
} from '@/features/health-profile/member-editor/memberForm'

/**
 * This member must stay free of faults, as the first case below expects none. `bmi` is empty on
 * purpose of the cases: the body's BMI is computed from height and weight, not read from here.
 */
const RAVI: MemberFormData = {
  name: 'Ravi Rao',
  dob: new Date(1990, 3, 2),
  gender: 'Male',
  bloodType: 'O+',
  contactNo: '9845012345',
  relationship: 'sibling',
  heightft: '5',
  heightin: '6',
  weight: '70',
  bmi: '',
  waistSize: '32',
  smoking: 'No',
  drinking: 'Occasionally',
  workout: "I don't",
  email: 'ravi@example.com',
}

test.each([
  ['nothing', {}, undefined],
  ['a name of blanks', { name: ' ' }, 'Name is required'],
  ['blood type without its value', { bloodType: 'Other' }, 'Enter a valid blood type'],
  ['13 feet', { heightft: '13' }, 'Height in feet cannot be more than 12'],
  ['12 inches', { heightin: '12' }, 'Height in inches cannot be more than 11'],
  ['words for a weight', { weight: 'abc' }, undefined],
  ['no name and a wide waist', { name: '', waistSize: '400' }, 'Waist size cannot be more than 300 cm'],
])('with %s wrong, the last fault is told', (_what, fields, expected) => {
  expect(faultIn({ ...RAVI, ...fields })).toBe(expected)
})

test('filled fields are sent, the e-mail address only for the customer', () => {
  // The empty list of health conditions must be missing from the body, while the filled family
  // list is kept.
  const body = memberBodyOf(RAVI, { health_conditions: [], family_conditions: [{ master_tag_id: 1 }] })
  expect(body).toEqual({
    name: 'Ravi Rao',
    dob: '1990-04-02',
    gender: 'Male',
    smoking_activity: 'No',
    activity_level: "I don't",
    mobile_number: '9845012345',
    drinking_activity: 'Occasionally',
    blood_type: 'O+',
    relationship: 'sibling',
    family_conditions: [{ master_tag_id: 1 }],
    physique: { height: '5.6', weight: 70, BMI: expect.closeTo(24.9, 1), waist_size: '32' },
  })
  // The blank at the end of the address must be trimmed, and only "self" has an address in the
  // body.
  const self = { ...RAVI, relationship: 'self', email: 'ravi@example.com ' }
  expect(memberBodyOf(self)).toHaveProperty('email', 'ravi@example.com')
  expect(memberBodyOf(EMPTY_FORM)).toEqual({})
})

// "5" and "" make 1.524 m, so 70 kg gives 30.1. "5." counts as 5 and loses its point before the
// parts are joined. "x" makes the whole height 0, which drops both height and BMI.
test.each([
  ['5', '', { height: '5.', BMI: expect.closeTo(30.1, 1), weight: 70 }],
  ['', '6', { height: '.6', BMI: expect.any(Number), weight: 70 }],
  ['5.', '6', { height: '5.6', BMI: expect.closeTo(24.9, 1), weight: 70 }],
  ['5', 'x', { weight: 70 }],
])('%s ft %s in', (heightft, heightin, physique) => {
  const form = { ...EMPTY_FORM, heightft, heightin, weight: '70' }
  expect(memberBodyOf(form)).toEqual({ physique })
})

test('without a weight there is no body mass index', () => {
  expect(bmiOf({ ...RAVI, weight: '0' })).toBe(0)
})

test('an account fills the form, and shows what is new in it', () => {
  // The gender code "x" is neither "m" nor "f", and there is no e-mail address or mobile number.
  const account = {
    customer_relation: { name: 'Meera', dob: '1990-04-02T00:00:00Z', gender: 'x', relationship: 'self' },
    health_profile: { physique: { height: '5.10', weight: 61.5 } },
  }
  const { form, loaded } = formsOf(account, '9811111111')
  expect(form).toMatchObject({ gender: 'other', contactNo: '9811111111', heightft: '5', heightin: '10' })
  expect(form).toMatchObject({ dob: new Date(1990, 3, 2), weight: '61.5', email: '' })
  // The customer's own number is only in `form`, so the two differ and the number can be saved.
  expect(loaded).toEqual({ ...form, contactNo: '' })
  // A missing height is "0" in `loaded`.
  expect(formsOf({}, '9811111111').loaded).toEqual({ ...EMPTY_FORM, heightft: '0', heightin: '0' })
})

test('an age counts full years, and nobody is younger than 0', () => {
  // A positive `days` moves the birthday into the future: with 30 years and 1 day, the person
  // turns 30 tomorrow and is still 29.
  const yearsAgo = (years: number, days = 0) => {
    const today = new Date()
    return new Date(today.getFullYear() - years, today.getMonth(), today.getDate() + days)
  }
  expect([yearsAgo(30), yearsAgo(30, 1), yearsAgo(0, 1), null].map(calculateAge)).toEqual([
    30,
    29,
    0,
    'Invalid date',
  ])
})
