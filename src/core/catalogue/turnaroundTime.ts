import type { TestMetadata } from '@/core/api/catalogueRecords'
import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'
import { listify } from '@/core/json'
import { pluralize } from '@/core/text'

type Hours = number | string | undefined

const HOURS_PER_DAY = 24

/** The time until a test's report is ready, as "21 hours" or "2 days". */
export const calculateTestTAT = (laboratoryHours: Hours, extraHours?: Hours) =>
  hoursText(wholeHours(laboratoryHours) + wholeHours(extraHours))

/** A package is ready when its slowest test is. */
export const calculatePackageTAT = (tests: unknown, extraHours?: Hours) => {
  const laboratoryHours = (listify(tests) as TestMetadata[]).map(test => Number(test.labTat ?? 0))
  return calculateTestTAT(Math.max(0, ...laboratoryHours), extraHours)
}

/** The time at which the first report of an order is due, in Indian time. The given times are in UTC. */
export function getRecentReportDateTime(tests?: { tat?: string | null }[] | null): string {
  const times = (tests ?? []).map(({ tat }) => (tat ? timeValue(tat) : NaN)).filter(Number.isFinite)
  return (times.length > 0 && formatTimeToIST(Math.min(...times), 'Do MMM,  hh:mm A')) || ''
}

const wholeHours = (hours: Hours) => parseInt(String(hours ?? 0), 10)

function hoursText(hours: number) {
  if (!hours) return undefined
  return hours > HOURS_PER_DAY
    ? `${Math.ceil(hours / HOURS_PER_DAY)} days`
    : `${hours} ${pluralize('hour', hours)}`
}
