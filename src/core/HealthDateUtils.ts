import dayjs from 'dayjs'
import { CITY_CODES as ALL_CITY_CODES, DEFAULT_CITY_CODE } from '@/core/appConstants'
import { formatTimeToIST } from '@/core/dateTimeUtils'
import { lookUp } from '@/core/records'
import { settings } from '@/core/settings'

export { DEFAULT_CITY_CODE }

// Dates

/** Made ahead, as that takes long: otherwise the first card of a list would wait for it. */
const shownDate = new Intl.DateTimeFormat(undefined, { year: 'numeric', month: 'short', day: 'numeric' })

const isDate = (value: unknown): value is Date => value instanceof Date && !Number.isNaN(value.getTime())

/** In the phone's language; today's date where there is none. */
export const formatDate = (date?: Date | null): string => shownDate.format(isDate(date) ? date : new Date())

/** The calendar date as it is written: neither a time nor a zone behind it moves it to another day. */
export function getDateFromString(text?: string | null): Date {
  if (!text) return new Date()
  const [date = ''] = text.split('T')
  const [year = NaN, month = NaN, day = NaN] = date.split('-').map(part => parseInt(part, 10))
  return new Date(year, month - 1, day)
}

export const formatDateFromString = (text?: string | null): string => formatDate(getDateFromString(text))

/** The day in India, such as "May 07, 2024". */
export const formatDateFromStringUtc = (text: string): string => formatTimeToIST(text, 'MMM DD, YYYY') ?? ''

/** The phone's wall clock without a zone, as the health services take it. */
export const getFormattedDate = (date: Date): string => dayjs(date).format('YYYY-MM-DDTHH:mm:ss.SSS')

/** Such as "09:07 PM, 05 Mar 2024". */
export function formatDateForKezReport(time: string | number): string {
  const date = new Date(time)
  const month = date.toLocaleDateString(undefined, { month: 'short' })
  return dayjs(date).format(`hh:mm A, DD [${month}] YYYY`)
}

/** Full years up to today, by the phone's calendar. */
export function calculateAge(dateOfBirth: string | Date): number {
  const born = typeof dateOfBirth === 'string' ? getDateFromString(dateOfBirth) : dateOfBirth
  const today = new Date()
  const isBirthdayAhead =
    today.getMonth() < born.getMonth() ||
    (today.getMonth() === born.getMonth() && today.getDate() < born.getDate())
  return today.getFullYear() - born.getFullYear() - (isBirthdayAhead ? 1 : 0)
}

// Dates of records: where one has none, the customer sees none instead of today's.

/** The date that the service wrote, for a card of the timeline. */
export const recordDateOf = (timestamp?: string | null): string =>
  timestamp && isDate(getDateFromString(timestamp)) ? formatDateFromString(timestamp) : ''

/** The moment on the phone's clock, for a record in a list by months and for its viewer. */
export function formatRecordTime(time: string | null | undefined, pattern: string): string {
  const moment = dayjs(time ?? '')
  return moment.isValid() ? moment.format(pattern) : ''
}

// Numbers

/** The signs of the written number: digits as numbers, commas as text. */
export const createNumberArrayWithComma = (value: unknown, locale = 'en-US'): (number | ',')[] =>
  [...Number(value).toLocaleString(locale)].map(sign => (sign === ',' ? sign : parseInt(sign, 10)))

/** Rounds down first: -2.5 gives 3. */
export const toAbsoluteInteger = (value: number): number => Math.abs(Math.floor(value))

// Cities

const { BANGALORE, MUMBAI, DELHI_NCR, HYDERABAD, NOIDA, GURUGRAM } = ALL_CITY_CODES

/** Where the health services are at home: one city fewer than the shop's. */
export const CITY_CODES = { BANGALORE, MUMBAI, DELHI_NCR, HYDERABAD, NOIDA, GURUGRAM }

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

// Reports

const SAMPLE_ICONS: Record<string, string> = {
  Blood: 'blood',
  'Citrate Plasma': 'blood',
  'Fluoride Plasma': 'blood',
  'Whole Blood': 'blood',
  Plasma: 'blood',
  Stone: 'blood',
  'Cerebrospinal Fluid': 'blood',
  Hair: 'hair',
  Semen: 'semen',
  Nail: 'nail',
  'Nasal Swab': 'nasal-swab',
  Swab: 'nasal-swab',
  'Nasopharyngeal & Oropharyngeal': 'nasal-swab',
  Stool: 'stool',
  Sputum: 'sputum',
}

/** Urine, serum and whatever else has no icon of its own share one. */
export const getSampleIconUrl = (sampleType?: string): string =>
  `${settings.MEDIA_HOST}/website/reports/samples/${lookUp(SAMPLE_ICONS, sampleType ?? '') ?? 'urine'}.svg`

type ReportItem = { packageName?: string | null; testName?: string | null }

/** Packages before tests, each name once. A test within a package goes by the package. */
export function serializeReportName(items: ReportItem[]): string[] {
  const packages = new Set<string>()
  const tests = new Set<string>()
  for (const { packageName, testName } of items) {
    if (packageName) packages.add(packageName)
    else if (testName) tests.add(testName)
  }
  return [...packages, ...tests]
}
