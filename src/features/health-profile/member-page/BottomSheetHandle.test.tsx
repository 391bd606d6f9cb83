/*
 * Pins the snapshot heading: "self" yields "Your", another relationship its own possessive, while
 * "others" and an empty relationship use the title-cased name.
 */
import { headingOf } from '@/features/health-profile/member-page/BottomSheetHandle'

test.each([
  ['self', 'Meera Raghavan', 'Your Holistic Health View'],
  ['spouse', 'Arjun Nair', "Your Spouse's Holistic Health View"],
  ['others', 'ASHA van dijk', "Asha Van Dijk's Holistic Health View"],
  ['', 'Tara Nair', "Tara Nair's Holistic Health View"],
])('of "%s" the values are headed “%3$s”', (relationship, name, heading) =>
  expect(headingOf({ id: 1, relationship, name }, 'snapshot')).toBe(heading),
)
