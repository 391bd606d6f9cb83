/*
 * Holds the rules of the self-test form without drawing anything. `atClockTime` turns a day and a
 * typed time into one date, refusing whatever is ambiguous. `KINDS` then gives, for each tab, the
 * check that enables saving, the body of the request and the value to report after a failure. The
 * bodies take `date` as it is, so the caller has to put in the joined date first.
 */
import dayjs from 'dayjs'
import type { RecordId } from '@/core/api/customerRecords'
import type { NewVitalReading } from '@/core/api/health/vitalsApi'
import { getFormattedDate } from '@/core/dates/recordDates'

// The customer's entries. Saved readings, with their normal ranges, are drawn in `health-records/cards/self-test`.

export const bloodSugarTypes = [
  'FBS: Fasting Blood Sugar',
  'RBS: Random Blood Sugar',
  'PPBS: Post Prandial Blood Sugar',
] as const
/**
 * The part before the colon is what gets sent, "FBS" for the first label, so a new label needs the
 * same form.
 */
export type BloodSugarType = (typeof bloodSugarTypes)[number]

/** "9:05 AM". */
export const clockTimeOf = (date: Date) => dayjs(date).format('h:mm A')

/** Accepts "7.30 p.m." and "7 PM", too. */
const CLOCK_TIME = /^\s*(\d{1,2})(?:[:.]([0-5]\d))?\s*(?:([ap])\.?m\.?)?\s*$/i

/** The same day at a typed time. undefined if the text isn't a time, or could mean two. */
export function atClockTime(date: Date, text: string): Date | undefined {
  // Without a match, all three parts are undefined, and so is the result.
  const [, hour, minute, half] = CLOCK_TIME.exec(text) ?? []
  // A bare "7" has neither minutes nor a half of the day, so it is refused, while "7 PM" passes
  // with 0 minutes.
  const hours = minute || half ? hourOfDay(Number(hour), half?.toLowerCase()) : undefined
  const minutes = Number(minute ?? 0)
  // Compares with undefined because midnight is hour 0, which a plain truth test would refuse.
  return hours === undefined ? undefined : dayjs(date).hour(hours).minute(minutes).toDate()
}

function hourOfDay(hour: number, half?: string): number | undefined {
  // The remainder turns 12 into 0 before the half is added: "12 AM" gives 0, "12 PM" 12 and "7 PM"
  // 19. "13 PM" is refused.
  if (half) return hour >= 1 && hour <= 12 ? (hour % 12) + (half === 'p' ? 12 : 0) : undefined
  // Without a half, 1 to 12 could mean morning or evening, so "9:05" is refused, but "0:15" and
  // "19:30" are clear.
  return hour === 0 || (hour >= 13 && hour <= 23) ? hour : undefined
}

/** The customer's entries on both tabs. */
export type TypedReadings = {
  date: Date
  value: string
  bloodSugarType?: BloodSugarType
  systolic: string
  diastolic: string
}

export const TABS = ['Blood Sugar', 'Blood Pressure'] as const
export type SelfTestTab = (typeof TABS)[number]

type Kind = {
  type: 'blood-sugar' | 'blood-pressure'
  isFilled: (typed: TypedReadings) => boolean
  body: (typed: TypedReadings, memberId?: RecordId) => NewVitalReading
  /** The value in the event of a failed save. */
  failedValue: (typed: TypedReadings) => object
}

const common = ({ date }: TypedReadings, memberId?: RecordId) => ({
  customer_relation_id: memberId,
  recorded_at: getFormattedDate(date),
})

export const KINDS: Record<SelfTestTab, Kind> = {
  'Blood Sugar': {
    type: 'blood-sugar',
    // Tests for text, not for a number, so "0" counts as filled.
    isFilled: ({ value, bloodSugarType }) => Boolean(value && bloodSugarType),
    body: (typed, memberId) => ({
      ...common(typed, memberId),
      value: typed.value,
      blood_sugar_type: typed.bloodSugarType?.split(':')[0] ?? '',
    }),
    failedValue: ({ value, bloodSugarType }) => ({ value, blood_sugar_type: bloodSugarType }),
  },
  'Blood Pressure': {
    type: 'blood-pressure',
    isFilled: ({ systolic, diastolic }) => Boolean(systolic && diastolic),
    body: (typed, memberId) => ({
      ...common(typed, memberId),
      systolic_value: typed.systolic,
      diastolic_value: typed.diastolic,
    }),
    failedValue: ({ systolic, diastolic }) => ({ systolic_value: systolic, diastolic_value: diastolic }),
  },
}
