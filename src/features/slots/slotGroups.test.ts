/*
 * Checks how a day's raw slots are filtered and sorted into parts of the day, and that times and
 * days are told by India's clock. The inputs are plain objects, so no server or store is needed.
 */
import { daysFrom } from '@/features/slots/selectableDays'
import { convertRawSlotsToSlots, formatSlotTime } from '@/features/slots/slotGroups'

/**
 * Frozen, so that code in strict mode which wrote `local_datetime` into the scheduler's own slot
 * would throw instead of making a copy.
 */
const at = (time: string, fields = {}) => Object.freeze({ slot_datetime: `2030-01-05T${time}:00`, ...fields })
const startingAt = (time: string) => ({ local_datetime: `2030-01-05T${time}:00.000Z` })

test('the scheduler’s flags decide the part of the day, and its order is kept', () => {
  // The 04:00 slot has two flags, and the morning wins. The 03:00 slot drops out because its list
  // of free staff is empty, while a missing list counts as free. The 02:00 slot has no true flag
  // and falls to the evening.
  const groups = convertRawSlotsToSlots([
    at('04:00', { is_morning_slot: true, is_afternoon_slot: true, zone: 'east' }),
    at('03:30', { is_morning_slot: true, available_tervos: [7] }),
    at('03:00', { is_morning_slot: true, available_tervos: [] }),
    at('08:00', { is_afternoon_slot: true }),
    at('02:00', { is_evening_slot: false }),
  ])
  expect(groups).toMatchObject({
    Morning: [{ ...startingAt('04:00'), zone: 'east' }, startingAt('03:30')],
    Afternoon: [startingAt('08:00')],
    Evening: [startingAt('02:00')],
  })
})

test('a day has no slots when nobody is free or no time can be read', () => {
  expect(
    convertRawSlotsToSlots([at('03:00', { available_tervos: [] }), { slot_datetime: 'soon' }]),
  ).toBeUndefined()
})

test('times and days are India’s', () => {
  expect(formatSlotTime(at('03:30'))).toBe('5th Jan | 09:00 AM')
  // 18:30 UTC is midnight in India, so the strip begins on the 31st although the moment is still
  // the 30th in UTC.
  expect(daysFrom(Date.parse('2029-12-30T18:30:00Z'), 2)).toEqual([
    { value: '2029-12-31', label: { day: 'Monday', date: '31', month: 'DEC' } },
    { value: '2030-01-01', label: { day: 'Tuesday', date: '01', month: 'JAN' } },
  ])
})
