// The dates of health records, as cards and lists show them and as the health services take them.

import dayjs from 'dayjs'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'

/** Made when first needed and then kept, as a phone takes long to make one. */
let shownDate: Intl.DateTimeFormat | undefined

const isDate = (value: unknown): value is Date => value instanceof Date && !Number.isNaN(value.getTime())

/** The date that the service wrote, for a card of the timeline. Empty if there is none. */
export const recordDateOf = (timestamp?: string | null): string =>
  timestamp && isDate(getDateFromString(timestamp)) ? formatDateFromString(timestamp) : ''

/** "07 May, 2024": when a stored file or invoice came in, on the phone's clock. */
export const storedDateOf = ({ created_at }: { created_at?: string | null }): string =>
  formatRecordTime(created_at, 'DD MMM, YYYY')

/** The moment on the phone's clock; empty where there is none. */
export function formatRecordTime(time: string | null | undefined, pattern: string): string {
  const moment = dayjs(time ?? '')
  return moment.isValid() ? moment.format(pattern) : ''
}

/** When a value was measured: the day in India, such as "May 07, 2024". */
export const formatDateFromStringUtc = (text: string): string => formatTimeToIST(text, 'MMM DD, YYYY') ?? ''

/** In the phone's language. An invalid or missing date is shown as today's. */
export function formatDate(date?: Date | null): string {
  shownDate ??= new Intl.DateTimeFormat(undefined, { year: 'numeric', month: 'short', day: 'numeric' })
  return shownDate.format(isDate(date) ? date : new Date())
}

/** The calendar date as it is written. A time or a zone behind it doesn't move it to another day. */
export function getDateFromString(text?: string | null): Date {
  if (!text) return new Date()
  const [date = ''] = text.split('T')
  const [year = NaN, month = NaN, day = NaN] = date.split('-').map(part => parseInt(part, 10))
  return new Date(year, month - 1, day)
}

export const formatDateFromString = (text?: string | null): string => formatDate(getDateFromString(text))

/** The phone's wall clock without a zone, as the health services take it. */
export const getFormattedDate = (date: Date): string => dayjs(date).format('YYYY-MM-DDTHH:mm:ss.SSS')

/**
 * The app doesn't use this at present.
 * Such as "09:07 PM, 05 Mar 2024".
 */
export function formatDateForKezReport(time: string | number): string {
  const date = new Date(time)
  const month = date.toLocaleDateString(undefined, { month: 'short' })
  return dayjs(date).format(`hh:mm A, DD [${month}] YYYY`)
}
