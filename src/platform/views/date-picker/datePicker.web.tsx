import dayjs from 'dayjs'
import { useState } from 'react'
import type { DatePicker, DatePickerProps } from './datePicker.types'

const written = (date: Date) => dayjs(date).format('YYYY-MM-DD')

/** The browser's own field. It reports every date that comes up while the customer types, and accepts any year. */
function Field({ value, minimumDate, maximumDate, onPick }: DatePickerProps) {
  const [typed, setTyped] = useState(written(value))
  const [earliest, latest] = [written(minimumDate), written(maximumDate)]

  function read(text: string) {
    setTyped(text)
    if (text && text >= earliest && text <= latest) onPick(dayjs(text).toDate())
  }

  return (
    <input
      type="date"
      aria-label="Date"
      value={typed}
      min={earliest}
      max={latest}
      onChange={event => read(event.target.value)}
      style={field}
    />
  )
}

const field = {
  alignSelf: 'center',
  margin: '32px 0 40px',
  padding: '10px 14px',
  border: '1px solid #d8d8d8',
  borderRadius: 8,
  backgroundColor: '#ffffff',
  color: '#3c3c3c',
  font: '600 18px Montserrat-SemiBold, sans-serif',
} as const

export const datePicker: DatePicker = { isDialog: false, Picker: Field }
