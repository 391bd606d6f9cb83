import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import type { SelectableDay } from '@/features/cart/funnelChoices'

/** The labels of a day. `loadSlots` decides with which day the strip begins. */
export function selectableDay(value: string): SelectableDay {
  const [day = '', date = '', month = ''] = formatTimeToIST(value, 'dddd DD MMM')?.split(' ') ?? []
  return { label: { day, month: month.toUpperCase(), date }, value }
}

/** Today in India, as the scheduler names it. */
export const today = () => formatTimeToIST(Date.now(), 'YYYY-MM-DD') ?? ''

/** `count` days in a row by India's calendar, from a date or from the day of a moment. */
export const daysFrom = (start: string | number, count: number): SelectableDay[] =>
  Array.from({ length: count }, (_, offset) =>
    selectableDay(formatTimeToIST(start, 'YYYY-MM-DD', { add: 24 * offset, type: 'hours' }) ?? ''),
  )

type Strip = { selectableDays: SelectableDay[]; selectedDateIndex: number }

/** The strip as long as before, but without days that are over; undefined if the chosen day is one of them. */
export function stripFromToday({ selectableDays, selectedDateIndex }: Strip): Strip | undefined {
  const chosen = selectableDays[selectedDateIndex]?.value
  if (!chosen || chosen < today()) return undefined
  const isOld = selectableDays.some(({ value }) => value < today())
  const days = isOld ? daysFrom(Date.now(), selectableDays.length) : selectableDays
  return { selectableDays: days, selectedDateIndex: days.findIndex(({ value }) => value === chosen) }
}
