import { render } from '@testing-library/react-native'
import * as React from 'react'
import type { System } from '@/platform/device/system.types'
import type { DatePicker } from './datePicker.types'

type Asked = { value: Date; onValueChange: (event: object, date: Date) => void }
let mockAsked: Asked

jest.mock('@react-native-community/datetimepicker', () => {
  const ask = (asked: Asked) => {
    mockAsked = asked
    return null
  }
  return { __esModule: true, default: ask, DateTimePickerAndroid: { open: ask, dismiss: async () => true } }
})

/** The module picks one of the two when it is loaded, by the phone it runs on. */
function pickerOn(os: System['os']): DatePicker {
  let found: DatePicker | undefined
  jest.isolateModules(() => {
    jest.doMock('react', () => React)
    jest.doMock('@/platform/device/system', () => ({ system: { os } }))
    found = jest.requireActual<{ datePicker: DatePicker }>('./datePicker').datePicker
  })
  return found!
}

const HOUR_MS = 3_600_000

/**
 * Both phones keep the time of day by their own clock. That clock may have had another offset on the chosen day, but
 * the app's engine uses today's.
 */
function choose(year: number, month: number, day: number, hoursAhead: number) {
  const chosen = new Date(mockAsked.value)
  chosen.setFullYear(year, month, day)
  mockAsked.onValueChange({}, new Date(chosen.getTime() - hoursAhead * HOUR_MS))
}

test.each([
  ['android', 'an hour ahead', 1, new Date(1990, 4, 4)],
  ['android', 'an hour behind', -1, new Date(1990, 4, 4, 23, 30)],
  ['ios', 'an hour ahead', 1, new Date(1990, 4, 4)],
  ['ios', 'an hour behind', -1, new Date(1990, 4, 4, 23, 30)],
] as const)('on %s a day of a time when clocks were %s is that day', (os, _then, hoursAhead, value) => {
  const { Picker } = pickerOn(os)
  const onPick = jest.fn<void, [Date]>()
  const limits = { minimumDate: new Date(1900, 0, 1), maximumDate: new Date(2026, 2, 5) }
  render(<Picker value={value} {...limits} onPick={onPick} onClosed={() => {}} />)
  choose(1943, 4, 5, hoursAhead)
  expect(onPick.mock.calls.map(([day]) => day.toDateString())).toEqual(['Wed May 05 1943'])
})
