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
  /** It brings a dialog of its own; otherwise it is a field or a wheel that stands where it is put. */
  isDialog: boolean
  Picker: ComponentType<DatePickerProps>
}
