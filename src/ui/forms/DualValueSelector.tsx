import { useEffect, useRef, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { SelectorCard } from '@/ui/forms/SelectorCard'
import { SelectorDialog, valueText } from '@/ui/forms/SelectorDialog'
import { useSelectorDialog } from '@/ui/forms/useSelectorDialog'
import { Colors } from '@/ui/kit/colors'
import { Text } from '@/ui/text/Text'

type Value = string | number

type DualValueSelectorProps = {
  selectableValues: { values1: readonly Value[]; values2: readonly Value[] }
  selectedValue: { value1?: Value | null; value2?: Value | null }
  /** Called with the tapped value alone: `value1` from the left column, `value2` from the right one. */
  onSelect: (value: { value1: Value } | { value2: Value }) => void
  renderValue: () => ReactNode
  titleText?: string
  ctaText?: string
  onClose?: () => void
  containerStyles?: StyleProp<ViewStyle>
}

/** A field that opens two columns side by side, such as feet and inches. */
export function DualValueSelector(props: DualValueSelectorProps) {
  const { selectableValues, selectedValue, onSelect, renderValue, containerStyles } = props
  const { titleText, ctaText = 'DONE', onClose } = props
  const { values1, values2 } = selectableValues
  const dialog = useSelectorDialog(onClose)
  const left = useRememberedPosition(values1, selectedValue.value1)
  const right = useRememberedPosition(values2, selectedValue.value2)
  return (
    <>
      <SelectorCard containerStyles={containerStyles} onPress={dialog.open}>
        {renderValue()}
      </SelectorCard>
      <SelectorDialog
        isVisible={dialog.isVisible}
        onClose={dialog.close}
        titleText={titleText}
        ctaText={ctaText}
        testIDs={{ title: 'modal-title', close: 'close-modal' }}
        style={styles.dialog}
      >
        <View style={styles.columns}>
          <Column
            testID="selector-value-left"
            values={values1}
            selected={selectedValue.value1}
            position={left}
            onPick={value1 => onSelect({ value1 })}
            style={styles.left}
          />
          <Column
            testID="selector-value-right"
            values={values2}
            selected={selectedValue.value2}
            position={right}
            onPick={value2 => onSelect({ value2 })}
          />
        </View>
      </SelectorDialog>
    </>
  )
}

/** A column opens at its last selected value, or in the middle. */
function useRememberedPosition(values: readonly Value[], selected?: Value | null): number {
  const [remembered, setRemembered] = useState(Math.floor(values.length / 2))
  const found = selected === undefined || selected === null ? -1 : values.indexOf(selected)
  if (found < 0 || found === remembered) return remembered
  setRemembered(found)
  return found
}

const ROW_HEIGHT = system.os === 'ios' ? 46 : 48

type ColumnProps = {
  testID: string
  values: readonly Value[]
  selected?: Value | null
  position: number
  onPick: (value: Value) => void
  style?: StyleProp<ViewStyle>
}

function Column({ testID, values, selected, position, onPick, style }: ColumnProps) {
  const list = useRef<ScrollView>(null)
  const start = useRef(position)
  useEffect(() => {
    const timer = setTimeout(
      () => list.current?.scrollTo({ y: start.current * ROW_HEIGHT, animated: true }),
      0,
    )
    return () => clearTimeout(timer)
  }, [])
  return (
    <ScrollView
      ref={list}
      role="radiogroup"
      showsVerticalScrollIndicator={false}
      style={[styles.column, style]}
    >
      {values.map(value => (
        <BasePressable
          key={value}
          testID={testID}
          role="radio"
          aria-checked={value === selected}
          onPress={() => onPick(value)}
          customStyle={styles.row}
        >
          <Text
            testID={`${testID}-text`}
            // Large text must stay in one line, since the column's position is a number of rows.
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[valueText.value, value === selected && valueText.chosen]}
          >
            {value}
          </Text>
        </BasePressable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  dialog: { maxWidth: 400 },
  columns: { flexDirection: 'row', flexShrink: 1 },
  column: { flex: 1 },
  left: { borderRightWidth: 2, borderRightColor: Colors.pebble },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
})
