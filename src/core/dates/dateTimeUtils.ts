// The times of visits, slots and orders: UTC from the services, and India's clock for the customer.

import dayjs from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)
dayjs.extend(advancedFormat)

/** A text without an offset is UTC, as the services write it. */
type Time = string | number | Date

const SECOND_MS = 1000
const MINUTE_MS = 60 * SECOND_MS
const HOUR_MS = 60 * MINUTE_MS
const DAY_MS = 24 * HOUR_MS

/** Hours that Indian time is ahead of UTC. */
export const IST_TIME_DIFF = 5.5
/** Minutes before the collection from which an order can no longer be moved or cancelled. */
export const EDIT_ORDER_BUFFER = 45
export const OPERANDS_TYPE = { HOURS: 'hours', MINUTES: 'minutes' } as const

type Shift = { add?: number; type?: (typeof OPERANDS_TYPE)[keyof typeof OPERANDS_TYPE] }

const WORK_STARTS_MS = 5 * HOUR_MS
const WORK_ENDS_MS = 21 * HOUR_MS + 45 * MINUTE_MS
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']

const isMissing = (time: Time | null | undefined): time is null | undefined | '' =>
  time === undefined || time === null || (typeof time === 'string' && time.trim() === '')

/** Milliseconds since 1970; NaN if the text isn't a time. */
export const timeValue = (time: Time): number => dayjs.utc(time).valueOf()

/** Writes the Indian clock's time as if it were UTC, so that the phone's own time zone plays no part. */
const indianClock = (time: Time) => dayjs.utc(time).add(IST_TIME_DIFF, 'hour')

export function formatTimeToIST(
  time?: Time | null,
  pattern?: string,
  { add, type }: Shift = {},
): string | null {
  if (isMissing(time)) return null
  const clock = add && type ? indianClock(time).add(add, type) : indianClock(time)
  return pattern?.trim() ? clock.format(pattern) : clock.toString()
}

export function getDayLabelByCovertingToIst(time?: Time | null): string | null {
  if (isMissing(time)) return null
  const clockMs = indianClock(time).valueOf()
  if (Number.isNaN(clockMs)) return null
  const daysAhead = dayOf(clockMs) - dayOf(indianClock(Date.now()).valueOf())
  if (daysAhead <= 0) return 'Today'
  if (daysAhead === 1) return 'Tomorrow'
  return WEEKDAYS[new Date(clockMs).getUTCDay()] ?? null
}

const dayOf = (clockMs: number): number => Math.floor(clockMs / DAY_MS)

/** Whole minutes; without a second time, up to now. */
export const getDifferenceBetweenTimestampsInMin = (from: Time, to: Time = Date.now()): number =>
  dayjs.utc(to).diff(dayjs.utc(from), 'minute')

/** Whether a time lies in today's working hours in India. */
export function isTimeInWorkingHours(time: Time = Date.now()): boolean {
  const sinceMidnightMs = indianClock(time).diff(indianClock(Date.now()).startOf('day'))
  return sinceMidnightMs > WORK_STARTS_MS && sinceMidnightMs < WORK_ENDS_MS
}

export const shouldAllowEditingOrder = (slotTime: Time): boolean =>
  Date.now() < dayjs.utc(slotTime).valueOf() - EDIT_ORDER_BUFFER * MINUTE_MS

type TimeDifference = {
  daysDifference: number
  hoursDifference: number
  minutesDifference: number
  secondsDifference: number
}

export function timeDifference(later?: Time | null, earlier?: Time | null): TimeDifference | undefined {
  if (isMissing(later) || isMissing(earlier)) return undefined
  const differenceMs = dayjs.utc(later).diff(dayjs.utc(earlier))
  const daysDifference = Math.floor(differenceMs / DAY_MS)
  const withinDayMs = differenceMs - daysDifference * DAY_MS
  return {
    daysDifference,
    hoursDifference: Math.floor(withinDayMs / HOUR_MS),
    minutesDifference: Math.floor((withinDayMs % HOUR_MS) / MINUTE_MS),
    secondsDifference: Math.floor((withinDayMs % MINUTE_MS) / SECOND_MS),
  }
}
