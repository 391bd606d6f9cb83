import { useState } from 'react'
import {
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { Text } from '@/ui/text/Text'

export type TapOption<Value> = {
  value: Value
  label: string
  activeIcon?: PictureSource
  inactiveIcon?: PictureSource
}

/** The chosen options, in the order of choice. Entries that the caller gives need only the value. */
export type TapSelection<Value> = (Partial<TapOption<Value>> & { value: Value })[]

type TapSelectProps<Value> = {
  options: TapOption<Value>[]
  value?: TapSelection<Value>
  onUpdate: (selection: TapSelection<Value>) => void
  multi?: boolean
  disabled?: boolean
  wrapperStyle?: StyleProp<ViewStyle>
  optionStyle?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ImageStyle>
  /** These two replace the look of a selected option instead of adding to it. */
  selectedOptionStyle?: StyleProp<ViewStyle>
  selectedLabel?: StyleProp<TextStyle>
  /** Two whole styles: one for the unselected option, one for its label. */
  unSelectedOptionStyle?: { backgroundColor?: StyleProp<ViewStyle>; color?: StyleProp<TextStyle> }
}

export function TapSelect<Value extends string | number>(props: TapSelectProps<Value>) {
  const { options, value, onUpdate, multi, disabled, wrapperStyle, optionStyle, iconStyle } = props
  const { selectedOptionStyle, selectedLabel, unSelectedOptionStyle } = props
  const [selection, setSelection] = useOwnCopy(value)
  const isMulti = multi === true

  const press = (option: TapOption<Value>) => {
    const next = isMulti ? toggle(selection, option) : [option]
    setSelection(next)
    onUpdate(next)
  }

  return (
    <View accessibilityRole={isMulti ? undefined : 'radiogroup'} style={[styles.row, wrapperStyle]}>
      {options.map(option => {
        const isSelected = isIn(selection, option)
        const chipStyle = isSelected
          ? (selectedOptionStyle ?? [styles.chip, styles.selectedChip])
          : [styles.chip, unSelectedOptionStyle?.backgroundColor]
        const labelStyle = isSelected
          ? (selectedLabel ?? styles.label)
          : [styles.label, unSelectedOptionStyle?.color]
        return (
          <BasePressable
            key={option.value}
            accessibilityRole={isMulti ? 'checkbox' : 'radio'}
            aria-checked={isSelected}
            accessibilityLabel={option.label}
            disabled={disabled}
            onPress={() => press(option)}
            customStyle={[chipStyle, optionStyle]}
          >
            <Picture
              source={isSelected ? option.activeIcon : option.inactiveIcon}
              style={[styles.icon, iconStyle]}
            />
            <Text style={labelStyle}>{option.label}</Text>
          </BasePressable>
        )
      })}
    </View>
  )
}

/** Round chips for words. The chosen one is easy to see. */
export const roundChips = {
  optionStyle: {
    justifyContent: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: 0,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 22,
  },
  selectedOptionStyle: { borderColor: Colors.orange100, backgroundColor: Colors.orange10 },
  selectedLabel: { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.orange140 },
  unSelectedOptionStyle: {
    backgroundColor: { borderColor: Colors.grey20, backgroundColor: Colors.white },
    color: { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.slate },
  },
} satisfies Partial<TapSelectProps<string>>

/** The selection. It changes at once with a press. If the caller gives another list, that list counts. */
function useOwnCopy<Value>(value?: TapSelection<Value>) {
  const [given, setGiven] = useState(value)
  const [selection, setSelection] = useState(value ?? [])
  if (given !== value) {
    setGiven(value)
    setSelection(value ?? [])
  }
  return [selection, setSelection] as const
}

type WithValue<Value> = { value: Value }

const isIn = <Value,>(selection: WithValue<Value>[], { value }: WithValue<Value>) =>
  selection.some(entry => entry.value === value)

const toggle = <Value,>(selection: TapSelection<Value>, option: TapOption<Value>) =>
  isIn(selection, option) ? selection.filter(({ value }) => value !== option.value) : [...selection, option]

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 5,
    paddingBottom: 5,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    minWidth: 80,
    marginTop: 5,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: Colors.white,
    borderRadius: 5,
    backgroundColor: Colors.cream,
  },
  selectedChip: { borderColor: Colors.orange100 },
  icon: { width: 18, height: 18, marginRight: 9 },
  label: { color: Colors.ochre, fontFamily: Fonts.montserratMedium, fontSize: 14 },
})
