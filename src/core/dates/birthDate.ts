// The birthdays of customers and their family: typed, checked, and turned into an age and back.

import dayjs from 'dayjs'
import { getDateFromString } from '@/core/dates/recordDates'

/** As the customer types it, in the three fields of `DateSelector`. */
export type TypedDate = { date: string; month: string; year: string }

const OLDEST_YEARS = 150
const DAYS_PER_YEAR = 365.2425

/** "1990-04-12" in its parts, or three empty ones. */
export function typedDateOf(dob?: string | null): TypedDate {
  const [year = '', month = '', date = ''] = dob?.split('-') ?? []
  return { date, month, year }
}

/** The date on the phone's calendar in the servers' form, such as "1990-04-12". */
export const formatDateToISO = (date: Date): string => dayjs(date).format('YYYY-MM-DD')

export const writtenDate = ({ date, month, year }: TypedDate) => `${year}-${month}-${date}`

export const isDateEmpty = (typed: TypedDate) => !typed.date && !typed.month && !typed.year

/** Whether all digits are there. The date itself may be wrong. */
export const isDateComplete = (typed: TypedDate) => /^\d{4}-\d\d-\d\d$/.test(writtenDate(typed))

/** Whether the calendar has this day: there is no 31 February. */
export function isRealDate(typed: TypedDate): boolean {
  const day = new Date(`${writtenDate(typed)}T00:00Z`)
  return isDateComplete(typed) && !isNaN(day.valueOf()) && day.toISOString().startsWith(writtenDate(typed))
}

const shiftYears = (day: Date, years: number) =>
  writtenDate({
    year: String(day.getFullYear() + years).padStart(4, '0'),
    month: String(day.getMonth() + 1).padStart(2, '0'),
    date: String(day.getDate()).padStart(2, '0'),
  })

/** Whether somebody may have been born on this day: at the latest today, and at most 150 years ago. */
export function validateDateAndAge(typed: TypedDate, today = new Date()): boolean {
  const dob = writtenDate(typed)
  return isRealDate(typed) && dob <= shiftYears(today, 0) && dob >= shiftYears(today, -OLDEST_YEARS)
}

/** "34 Y"; empty where the age isn't known. */
export const shortAge = (age?: number | string | null) => (Number(age) ? `${age} Y` : '')

/** Full years up to today, by the phone's calendar. */
export function calculateAge(dateOfBirth: string | Date): number {
  const born = typeof dateOfBirth === 'string' ? getDateFromString(dateOfBirth) : dateOfBirth
  const today = new Date()
  const isBirthdayAhead =
    today.getMonth() < born.getMonth() ||
    (today.getMonth() === born.getMonth() && today.getDate() < born.getDate())
  return today.getFullYear() - born.getFullYear() - (isBirthdayAhead ? 1 : 0)
}

/** A birth date for a person whose age alone is known: the first of January of the likeliest year. */
export function calculateDOB(age?: number | string | null): string | undefined {
  const years = parseInt(String(age ?? ''), 10)
  if (!years) return undefined
  const born = dayjs().subtract(Math.round(years * DAYS_PER_YEAR), 'day')
  return `${born.format('YYYY')}-01-01`
}
