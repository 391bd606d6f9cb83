/*
 * Adapts a chip selector that works with lists to a single choice: the current value becomes a
 * list of the options that match it, the first option of the list that comes back goes to
 * `onChoose`, and an empty list changes nothing.
 */
import { StyleSheet } from 'react-native'
import { roundChips, TapSelect, type TapOption } from '@/ui/buttons/TapSelect'

type GenderChoiceProps<Value> = {
  options: TapOption<Value>[]
  value?: string
  onChoose: (value: Value) => void
}

/** Equal chips across the form. */
export const GenderChoice = <Value extends string>({
  options,
  value,
  onChoose,
}: GenderChoiceProps<Value>) => (
  <TapSelect
    {...roundChips}
    options={options}
    value={options.filter(option => option.value === value)}
    onUpdate={([chosen]) => chosen && onChoose(chosen.value)}
    wrapperStyle={styles.row}
    optionStyle={[roundChips.optionStyle, styles.chip]}
  />
)

const styles = StyleSheet.create({
  row: { justifyContent: 'flex-start', gap: 10, marginTop: 8, paddingBottom: 0 },
  chip: { flexGrow: 1, minWidth: 84, paddingHorizontal: 8 },
})
