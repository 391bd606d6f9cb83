import type { CartPatient } from '../../src/features/cart/patients/newPatient'

/** Ten tests, none of which includes another. */
export const PERSON_ITEMS = [40, 79, 139, 6101, 27, 101, 150, 250, 274, 296]

/** A person whose name was typed in on an earlier day, for `kept.patients`. */
export const aPerson = (index: number, fields: Partial<CartPatient> = {}): CartPatient => ({
  id: `person-${index}`,
  memberId: '',
  name: `Person ${'ABCDEFGH'[index]}`,
  age: 30 + index,
  gender: { label: 'Female', value: 'female' },
  relationship: '',
  testIds: PERSON_ITEMS.map(String),
  checkupIds: [],
  errors: { name: '', age: '', gender: '', test: '' },
  isMemberAddedToCart: true,
  isOpen: true,
  ...fields,
})
