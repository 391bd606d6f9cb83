import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'

/** Writes a time by India's clock, wherever the phone is. Empty if the text isn't a time. */
const timeIn =
  (pattern: string) =>
  (time = ''): string =>
    (Number.isFinite(timeValue(time)) && formatTimeToIST(time, pattern)) || ''

/** With spaces that don't break. */
const unbroken = (write: (time?: string) => string) => (time?: string) =>
  write(time).replaceAll(' ', '\u00a0')

/** "Sat, 3rd Jan  |  07:30 AM" */
export const visitTime = timeIn('ddd, Do MMM  |  hh:mm A')
export const stepTime = unbroken(visitTime)
/** "Sat,  3rd Jan | 07:30 AM" */
export const cancelTime = unbroken(timeIn('ddd,  Do MMM | hh:mm A'))
/** " 07:30 AM" */
export const arrivalTime = unbroken(timeIn(' hh:mm A'))
/** "3rd Jan,  07:30 AM" */
export const reportTime = unbroken(timeIn('Do MMM,  hh:mm A'))
