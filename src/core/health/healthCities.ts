import { CITY_CODES as ALL_CITY_CODES, DEFAULT_CITY_CODE } from '@/core/location/cities'
import { lookUp } from '@/core/plainObjects'

// The app doesn't use this file at present.

const { BANGALORE, MUMBAI, DELHI_NCR, HYDERABAD, NOIDA, GURUGRAM } = ALL_CITY_CODES

/** The health services work in these cities. Tests can be booked in one city more. */
export const HEALTH_CITY_CODES = { BANGALORE, MUMBAI, DELHI_NCR, HYDERABAD, NOIDA, GURUGRAM }

export const CITY_NAMES = {
  [BANGALORE]: 'Bangalore',
  [MUMBAI]: 'Mumbai',
  [DELHI_NCR]: 'Delhi',
  [HYDERABAD]: 'Hyderabad',
  [NOIDA]: 'Noida',
  [GURUGRAM]: 'Gurugram',
}

export const CITIES = [
  { name: CITY_NAMES.BLR, slugText: 'bangalore', code: BANGALORE },
  { name: CITY_NAMES.MUM, slugText: 'mumbai', code: MUMBAI },
  { name: CITY_NAMES.NDM, slugText: 'delhi', code: DELHI_NCR },
  { name: CITY_NAMES.HYD, slugText: 'hyderabad', code: HYDERABAD },
  { name: CITY_NAMES.NOA, slugText: 'noida', code: NOIDA },
  { name: CITY_NAMES.DEL, slugText: 'gurgaon', code: GURUGRAM },
]

export const getCityNameFromCode = (code: string = DEFAULT_CITY_CODE): string | undefined =>
  lookUp(CITY_NAMES, code)
