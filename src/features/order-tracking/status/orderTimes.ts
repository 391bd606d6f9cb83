import { formatTimeToIST, timeValue } from '@/core/dateTimeUtils'

/** With spaces at which no line breaks. Empty for what is no time. */
const timeIn = (pattern: string) => {
  const format = (time: string) => formatTimeToIST(time, pattern)?.replaceAll(' ', '\u00a0') ?? ''
  return (time = '') => (Number.isFinite(timeValue(time)) ? format(time) : '')
}

/** "Sat, 3rd Jan  |  07:30 AM" */
export const stepTime = timeIn('ddd, Do MMM  |  hh:mm A')
/** "Sat,  3rd Jan | 07:30 AM" */
export const cancelTime = timeIn('ddd,  Do MMM | hh:mm A')
/** " 07:30 AM" */
export const arrivalTime = timeIn(' hh:mm A')
/** "3rd Jan,  07:30 AM" */
export const reportTime = timeIn('Do MMM,  hh:mm A')
