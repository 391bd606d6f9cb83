export const DAY_MS = 24 * 60 * 60 * 1000
const INDIA_MS = 5.5 * 60 * 60 * 1000

/** The date in India, "2026-03-02". */
export const indianDate = (at: number) => new Date(at + INDIA_MS).toISOString().slice(0, 10)

/** The time on a clock in India, "09:30". */
export const indianTime = (at: number) => new Date(at + INDIA_MS).toISOString().slice(11, 16)

/** Date and time on a clock in India, "2026-03-02T09:30:00.000": how health records tell the time, without a zone. */
export const indianWallClock = (at: number) => new Date(at + INDIA_MS).toISOString().slice(0, -1)

/** The moment at which clocks in India show this date and time. */
export const atIndianWallClock = (clock: string) => Date.parse(`${clock}Z`) - INDIA_MS

/** The hour on a clock in India. */
export const indianHour = (at: number) => new Date(at + INDIA_MS).getUTCHours()

/** The moment at which a clock in India shows this time, some days after that date. */
export const indianMoment = (date: string, time: string, daysLater = 0) =>
  Date.parse(`${date}T${time}:00Z`) - INDIA_MS + daysLater * DAY_MS

const CLOCK = { timeZone: 'Asia/Kolkata', hour: 'numeric', minute: '2-digit' } as const
const spokenClock = new Intl.DateTimeFormat('en-IN', CLOCK)
const spokenDay = new Intl.DateTimeFormat('en-IN', {
  ...CLOCK,
  weekday: 'long',
  day: 'numeric',
  month: 'long',
})
const spokenDate = new Intl.DateTimeFormat('en-IN', { timeZone: CLOCK.timeZone, dateStyle: 'long' })

/** For people to read: "7:30 am", and "Tuesday, 3 March at 7:30 am". */
export const sayTime = (at: number) => spokenClock.format(at)
export const sayDayAndTime = (at: number) => spokenDay.format(at)

/** "3 March 2026". */
export const sayDate = (at: number) => spokenDate.format(at)

/** Orders write the zone beside a time. The scheduler doesn't, and means UTC. */
export const withZone = (at: number) => new Date(at).toISOString().replace('.000Z', 'Z')
export const withoutZone = (at: number) => new Date(at).toISOString().slice(0, 19)
