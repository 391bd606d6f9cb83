const FIRST_WORKING_HOUR = 10
const FIRST_HOUR_OFF = 21

export const NUMBER_LENGTH = 10

/** Whether it is too late or too early for a call back, by the phone's clock. */
export const isNightOrEarlyMorning = (now: Date) =>
  now.getHours() >= FIRST_HOUR_OFF || now.getHours() < FIRST_WORKING_HOUR

/**
 * The reason why the number field refuses this text. The first digit is checked only while it is typed, not in a longer
 * text.
 */
export function refusalOfNumberInput(text: string): string | undefined {
  if (/\D/.test(text)) return 'Only numbers are allowed'
  return /^[0-5]$/.test(text) ? 'Number must start with digits between 6 and 9' : undefined
}
