/** For each kind of booking, the items or the address that lead to it. */
export const SLOT_HINTS = [
  { take: 'A new customer', get: 'one visit, whatever the cart holds' },
  {
    take: 'Meera or Kabir with “Fasting Blood Sugar” and “Blood Sugar after a Meal”, or the “Diabetes Checkup”',
    get: 'two visits two hours apart, the second filled automatically',
  },
  {
    take: 'Meera or Kabir with “Protein in 24-Hour Urine”',
    get: 'one more visit that brings the can, all chosen by hand',
  },
  { take: 'Meera or Kabir with “Kidney Stone Analysis” or “Semen Analysis”', get: 'scheduled by phone' },
  {
    take: 'An address in Indiranagar, Jayanagar, Whitefield or Yelahanka',
    get: 'an instant visit, at any hour',
  },
  { take: 'An address in Electronic City', get: 'three full days' },
  { take: 'An address in Kengeri', get: 'no free day' },
]
