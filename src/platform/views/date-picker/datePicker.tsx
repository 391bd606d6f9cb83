import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'
import { system } from '@/platform/device/system'
import type { DatePicker, DatePickerProps } from './datePicker.types'

/**
 * The phone's calendar knows old changes of the clocks: in India they were an hour ahead from 1942 to 1945. The app's
 * engine always uses today's offset. At noon both see the same day. A limit earlier in the day would set the time back.
 */
function atNoon(day: Date): Date {
  const noon = new Date(day)
  noon.setHours(12, 0, 0, 0)
  return noon
}

const daysOf = ({ value, minimumDate, maximumDate }: DatePickerProps) => ({
  value: atNoon(value),
  minimumDate: atNoon(minimumDate),
  maximumDate: atNoon(maximumDate),
})

/** Android's dialog. The library's component would open it again whenever it is drawn with other functions. */
function Dialog(props: DatePickerProps) {
  const open = useEffectEvent(() => {
    const { onPick, onClosed } = props
    DateTimePickerAndroid.open({
      mode: 'date',
      ...daysOf(props),
      onValueChange(_event, date) {
        onPick(date)
        onClosed()
      },
      onDismiss: onClosed,
      onError: onClosed,
    })
  })
  useEffect(() => {
    open()
    return () => void DateTimePickerAndroid.dismiss('date').catch(() => {})
  }, [])
  return null
}

const Wheel = (props: DatePickerProps) => (
  <DateTimePicker
    mode="date"
    display="spinner"
    themeVariant="light"
    {...daysOf(props)}
    onValueChange={(_event, date) => props.onPick(date)}
    // It has its own size, and would stand at the left edge.
    style={{ alignSelf: 'center' }}
  />
)

export const datePicker: DatePicker =
  system.os === 'android' ? { isDialog: true, Picker: Dialog } : { isDialog: false, Picker: Wheel }
