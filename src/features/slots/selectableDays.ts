import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import type { SelectableDay } from '@/features/cart/funnelChoices'

/** The labels of a day. `loadSlots` decides with which day the strip begins. */
export function selectableDay(value: string): SelectableDay {
  const [day = '', date = '', month = ''] = formatTimeToIST(value, 'dddd DD MMM')?.split(' ') ?? []
  return { label: { day, month: month.toUpperCase(), date }, value }
}

/** `count` days in a row by India's calendar, from a date or from the day of a moment. */
export const daysFrom = (start: string | number, count: number): SelectableDay[] =>
  Array.from({ length: count }, (_, offset) =>
    selectableDay(formatTimeToIST(start, 'YYYY-MM-DD', { add: 24 * offset, type: 'hours' }) ?? ''),
  )
