import type { ComponentType } from 'react'

export type DatePickerProps = {
  value: Date
  minimumDate: Date
  maximumDate: Date
  /** Called for each day that the customer settles on. Its time of day means nothing. */
  onPick: (date: Date) => void
  /** The system's own dialog has gone, with a day or without one. */
  onClosed: () => void
}

export type DatePicker = {
  /** The picker opens a dialog of its own. Otherwise it is a field or a wheel, and stands where you put it. */
  isDialog: boolean
  Picker: ComponentType<DatePickerProps>
}
