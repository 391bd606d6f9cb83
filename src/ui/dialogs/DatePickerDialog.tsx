import { useEffect, useState } from 'react'
import { Keyboard, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { datePicker } from '@/platform/views/date-picker/datePicker'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { ScreenModal } from '@/ui/dialogs/ScreenModal'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type DatePickerDialogProps = {
  isVisible: boolean
  /** Today when nothing is chosen yet. */
  value?: Date | null
  /** Called for each chosen day, with the time of day of `value`. The moment is never in the future. */
  onPick: (date: Date) => void
  onClose: () => void
}

const EARLIEST = new Date(1900, 0, 1)

/** Chooses a day up to today: in the system's own dialog, or on a wheel at the lower edge. */
export const DatePickerDialog = ({ isVisible, ...props }: DatePickerDialogProps) =>
  isVisible && <OpenDialog {...props} />

function OpenDialog({ value, onPick, onClose }: Omit<DatePickerDialogProps, 'isVisible'>) {
  const [now] = useState(() => new Date())
  // The wheel keeps its first value. If it got each chosen day back, it would stop turning.
  const [start] = useState(value ?? now)
  const { bottom } = useSafeAreaInsets()
  // The keyboard of a field behind the wheel would cover it.
  useEffect(() => Keyboard.dismiss(), [])

  /** Uses only the wheel's date. If the moment is still to come, the wheel has changed its time of day. */
  function pick(day: Date) {
    const date = new Date(start)
    date.setFullYear(day.getFullYear(), day.getMonth(), day.getDate())
    onPick(date > now ? now : date)
  }

  const picker = (
    <datePicker.Picker
      value={start}
      minimumDate={EARLIEST}
      maximumDate={now}
      onPick={pick}
      onClosed={onClose}
    />
  )
  if (datePicker.isDialog) return picker
  return (
    <ScreenModal
      visible
      aria-label="Choose a date"
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.backdrop} />
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <View style={styles.buttons}>
          <PanelButton label="Cancel" onPress={onClose} />
          <PanelButton label="Confirm" onPress={onClose} />
        </View>
        {picker}
      </View>
      <DoubleTapShield />
    </ScreenModal>
  )
}

const PanelButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <BasePressable hitSlop={8} onPress={onPress} customStyle={styles.button}>
    <Text style={styles.label}>{label}</Text>
  </BasePressable>
)

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: withOpacity(Colors.black, 0.5), cursor: 'auto' },
  panel: { backgroundColor: Colors.grey05 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  button: { paddingVertical: 14, paddingHorizontal: 20 },
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20 },
})
