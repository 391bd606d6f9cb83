import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'
import { system } from '@/platform/device/system'
import type { DatePicker, DatePickerProps } from './datePicker.types'

/** Android's dialog. The library's component would open it anew whenever it is drawn with other functions. */
function Dialog(props: DatePickerProps) {
  const open = useEffectEvent(() => {
    const { value, minimumDate, maximumDate, onPick, onClosed } = props
    DateTimePickerAndroid.open({
      mode: 'date',
      value,
      minimumDate,
      maximumDate,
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

const Wheel = ({ value, minimumDate, maximumDate, onPick }: DatePickerProps) => (
  <DateTimePicker
    mode="date"
    display="spinner"
    themeVariant="light"
    value={value}
    minimumDate={minimumDate}
    maximumDate={maximumDate}
    onValueChange={(_event, date) => onPick(date)}
    // It measures itself, and would stand at the left edge.
    style={{ alignSelf: 'center' }}
  />
)

export const datePicker: DatePicker =
  system.os === 'android' ? { isDialog: true, Picker: Dialog } : { isDialog: false, Picker: Wheel }
