/*
 * Supplies the numbers to sign in with, the positions and the starting customer records of the
 * data set. The keys of KNOWN_NUMBERS tie these together: the descriptions are filed under them,
 * the records take their mobileNumber from them, and knownOrders.ts finds its customers through
 * them. knownCustomers states only what sets a customer apart and leaves the rest to aCustomer,
 * emptyProfile and member. Ids are written by hand and used elsewhere: knownOrders.ts picks
 * patients by member id and takes the first address, and knownRecords.ts files health data under
 * 1002, 2002, 2004 and 2005.
 */
import { aCustomer, type Customer, emptyProfile } from './customer'

/** Numbers to sign in with. Any other valid number is a new customer's. */
export const KNOWN_NUMBERS = {
  new: '9000000001',
  returning: '9000000002',
  nameless: '9000000003',
  delhi: '9000000004',
  unserved: '9000000005',
  ordering: '9000000006',
  doubled: '9000000007',
} as const

/**
 * The Record type demands a text for each key of KNOWN_NUMBERS, so a number added without one
 * doesn't compile. The wording itself is unchecked and repeats facts from the records, so change
 * both together: the coordinates of Ishaan are those of POSITIONS.jaipur, and "lack an age or a
 * gender" holds because members 2044 and 2046 have no dob and 2045 has no gender.
 */
const ABOUT_NUMBERS: Record<keyof typeof KNOWN_NUMBERS, string> = {
  new: 'a new customer (as is every other number)',
  returning: 'Meera in Bengaluru: a family with health profiles, addresses, orders, one of them under way',
  nameless: 'has a record, but no name yet',
  delhi: 'Kabir in Noida, in the Delhi region',
  unserved: 'Ishaan in Jaipur (26.9124, 75.7873), where nobody is served',
  ordering: 'Anjali in Hyderabad: an order at each point of its way',
  doubled: 'Farhan in Bengaluru: he and his mother are listed twice, others lack an age or a gender',
}

/**
 * Pairs each number with its text, in the order of KNOWN_NUMBERS: the entry of delhi becomes
 * number "9000000004" with the text about Kabir in Noida. Object.entries types its keys as plain
 * strings, so kind has to be cast back before it can index ABOUT_NUMBERS. The other cast widens
 * the literal type of the number, so that users of the list see an ordinary string.
 */
export const NUMBERS_TO_TRY = Object.entries(KNOWN_NUMBERS).map(([kind, number]) => ({
  number: number as string,
  about: ABOUT_NUMBERS[kind as keyof typeof KNOWN_NUMBERS],
}))

/** The places where they live. The app's offers follow the phone's position, not the number. */
export const POSITIONS = {
  bengaluru: { latitude: 12.9719, longitude: 77.6412 },
  jayanagar: { latitude: 12.9293, longitude: 77.5834 },
  hyderabad: { latitude: 17.4471, longitude: 78.3902 },
  noida: { latitude: 28.6139, longitude: 77.3573 },
  jaipur: { latitude: 26.9124, longitude: 75.7873 },
  baniPark: { latitude: 26.9302, longitude: 75.7926 },
}

/**
 * What the addresses mostly share. It is spread first in each address so that later fields win:
 * 3002 turns "home" into "other" and sets "Amma" as its label_metadata, which would be undone if
 * the spread came last. The const assertion keeps the label a literal, as a plain string wouldn't
 * fit the type Address. The fields missing here, such as id, city and pincode, must be given by
 * each address, and the position comes from POSITIONS.
 */
const address = {
  label: 'home',
  label_metadata: null,
  description: '',
  gmap_link: null,
  is_deleted: false,
} as const

/** Fresh records each time: a company writes into them. */
export const knownCustomers = (): Customer[] => [
  aCustomer({
    id: 1002,
    mobileNumber: KNOWN_NUMBERS.returning,
    hasOnboarded: true,
    appOrderCount: 3,
    profile: {
      ...emptyProfile,
      first_name: 'Meera',
      last_name: 'Raghavan',
      email: 'meera.raghavan@example.com',
      is_email_verified: true,
      gender: 'female',
      dob: '1988-04-17',
      physique: { height: '162.00', weight: '58.50' },
      activity_level: 'occassional',
      smoking_activity: 'never',
    },
    members: [
      member(2001, 'Meera Raghavan', 'self', 'f', '1988-04-17'),
      member(2002, 'Arjun Nair', 'spouse', 'm', '1986-11-02'),
      member(2003, 'Tara Nair', 'child', 'f', '2015-08-23'),
      member(2004, 'Lakshmi Raghavan', 'parent', 'f', '1957-01-30'),
      member(2005, 'Lakshmi R', 'parent', 'f', '1957-01-30'),
    ],
    duplicates: [{ members: [2004, 2005], match_algo_version: 'v1' }],
    addresses: [
      {
        ...address,
        ...POSITIONS.bengaluru,
        id: 3001,
        address: '14, Second Floor, Magnolia Court',
        autofill_location: '12th Main Road, Indiranagar, Bengaluru, Karnataka',
        landmark: 'Opposite the park',
        city: 'Bengaluru',
        pincode: '560038',
      },
      {
        ...address,
        ...POSITIONS.jayanagar,
        id: 3002,
        label: 'other',
        label_metadata: 'Amma',
        address: '8, Temple View',
        autofill_location: '4th Block, Jayanagar, Bengaluru, Karnataka',
        landmark: '',
        city: 'Bengaluru',
        pincode: '560041',
      },
      {
        ...address,
        ...POSITIONS.hyderabad,
        id: 3003,
        label: 'other',
        label_metadata: 'Hyderabad flat',
        address: '502, Lakeview Residency',
        autofill_location: 'Granite Hill Road, Madhapur, Hyderabad, Telangana',
        landmark: '',
        city: 'Hyderabad',
        pincode: '500081',
      },
      {
        ...address,
        ...POSITIONS.baniPark,
        id: 3004,
        label: 'other',
        label_metadata: 'In-laws',
        address: '6, Gulmohar Villa',
        autofill_location: 'Kesar Marg, Bani Park, Jaipur, Rajasthan',
        landmark: '',
        city: 'Jaipur',
        pincode: '302016',
      },
    ],
    doctors: [
      { id: 4001, name: 'Dr Sunita Kamath', mobile_number: '9800000101' },
      { id: 4003, name: 'Dr Farah Siddiqui', mobile_number: '' },
      {
        id: 4002,
        name: 'Dr Anil Menon',
        mobile_number: '9800000104',
        partnerId: 604,
        clinicName: 'Sunrise Diagnostics & Clinic',
        clinicAddress: '24, MG Road',
        autoTagDoctor: true,
      },
    ],
  }),
  aCustomer({ id: 1003, mobileNumber: KNOWN_NUMBERS.nameless }),
  aCustomer({
    id: 1004,
    mobileNumber: KNOWN_NUMBERS.delhi,
    hasOnboarded: true,
    appOrderCount: 1,
    profile: {
      ...emptyProfile,
      first_name: 'Kabir',
      last_name: 'Malhotra',
      gender: 'male',
      dob: '1979-09-05',
    },
    members: [member(2011, 'Kabir Malhotra', 'self', 'm', '1979-09-05')],
    addresses: [
      {
        ...address,
        ...POSITIONS.noida,
        id: 3011,
        address: 'C-1204, Silver Heights',
        autofill_location: 'Sector 62, Noida, Uttar Pradesh',
        landmark: '',
        city: 'Noida',
        pincode: '201309',
      },
    ],
  }),
  aCustomer({
    id: 1006,
    mobileNumber: KNOWN_NUMBERS.ordering,
    hasOnboarded: true,
    appOrderCount: 10,
    profile: {
      ...emptyProfile,
      first_name: 'Anjali',
      last_name: 'Reddy',
      email: 'anjali.reddy@example.com',
      gender: 'female',
      dob: '1991-02-11',
    },
    members: [
      member(2031, 'Anjali Reddy', 'self', 'f', '1991-02-11'),
      member(2032, 'Rohan Reddy', 'spouse', 'm', '1989-07-19'),
      member(2033, 'Savitri Reddy', 'parent', 'f', '1960-12-05'),
    ],
    addresses: [
      {
        ...address,
        ...POSITIONS.hyderabad,
        id: 3031,
        address: '107, Lakeview Residency',
        autofill_location: 'Granite Hill Road, Madhapur, Hyderabad, Telangana',
        landmark: 'Behind the library',
        city: 'Hyderabad',
        pincode: '500081',
      },
    ],
  }),
  aCustomer({
    id: 1007,
    mobileNumber: KNOWN_NUMBERS.doubled,
    hasOnboarded: true,
    profile: {
      ...emptyProfile,
      first_name: 'Farhan',
      last_name: 'Qureshi',
      email: 'farhan.qureshi@example.com',
      gender: 'male',
      dob: '1984-06-21',
    },
    // The customer himself has no entry of relationship "self".
    members: [
      member(2041, 'Farhan Q', 'others', 'm', '1984-06-21'),
      member(2042, 'Zainab Qureshi', 'parent', 'f', '1958-03-09'),
      member(2043, 'Zainab Begum', 'parent', 'f', '1958-03-09'),
      member(2044, 'Imran Qureshi', 'sibling', 'm', null),
      member(2045, 'Noor Qureshi', 'child', null, '2021-10-14'),
      { ...member(2046, 'Yusuf Qureshi', 'grandparent', 'm', null), isOld: true },
    ],
    duplicates: [
      { customer: 1007, members: [2041], match_algo_version: 'v2' },
      { members: [2042, 2043], match_algo_version: 'v1' },
    ],
    addresses: [
      {
        ...address,
        ...POSITIONS.bengaluru,
        id: 3041,
        address: '3, Magnolia Court',
        autofill_location: '12th Main Road, Indiranagar, Bengaluru, Karnataka',
        landmark: '',
        city: 'Bengaluru',
        pincode: '560038',
      },
    ],
  }),
  aCustomer({
    id: 1005,
    mobileNumber: KNOWN_NUMBERS.unserved,
    hasOnboarded: true,
    profile: { ...emptyProfile, first_name: 'Ishaan', last_name: 'Shekhawat' },
    addresses: [
      {
        ...address,
        ...POSITIONS.jaipur,
        id: 3021,
        address: '27, Amber Lane',
        autofill_location: 'C Scheme, Jaipur, Rajasthan',
        landmark: '',
        city: 'Jaipur',
        pincode: '302001',
      },
    ],
  }),
]

/**
 * Shortens the family entries above, which can call it before its place in the file because
 * function declarations are hoisted. Write dob as "1988-04-17", zeros included: ageAt reads the
 * year from the first four characters and compares month and day as text. A null dob makes the age
 * null as well. The id is what duplicates and the orders refer to, so it must stay the same and be
 * unique in the family.
 */
function member(
  id: number,
  name: string,
  relationship: Customer['members'][number]['relationship'],
  gender: 'm' | 'f' | null,
  dob: string | null,
) {
  // The type Member wants mobile_number to be present even when there is none, hence the explicit
  // null. isOld is left out because it is optional, and the one entry that needs it, 2046, spreads
  // this result and adds it.
  return { id, name, relationship, gender, dob, mobile_number: null }
}
