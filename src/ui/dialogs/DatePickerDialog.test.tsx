import { render } from '@testing-library/react-native'
import { datePicker } from '@/platform/views/date-picker/datePicker'
import { DatePickerDialog } from '@/ui/dialogs/DatePickerDialog'

jest.mock('@/platform/views/date-picker/datePicker', () => ({
  datePicker: { isDialog: true, Picker: jest.fn(() => null) },
}))

afterEach(() => jest.useRealTimers())

test('a day keeps the time that was entered before it, and never lies ahead', () => {
  const now = new Date(2026, 2, 5, 10, 0)
  jest.useFakeTimers({ now })
  const thisEvening = new Date(2026, 2, 5, 19, 45)
  const onPick = jest.fn()
  render(<DatePickerDialog isVisible value={thisEvening} onPick={onPick} onClose={() => {}} />)
  const { onPick: turnTo } = jest.mocked(datePicker.Picker).mock.lastCall![0]
  // If a chosen time is still to come, pickers give the present time.
  turnTo(now)
  expect(onPick).toHaveBeenLastCalledWith(now)
  turnTo(new Date(2026, 2, 4, 10, 0))
  expect(onPick).toHaveBeenLastCalledWith(new Date(2026, 2, 4, 19, 45))
})
