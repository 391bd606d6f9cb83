/*
 * Draws a bottom sheet with one radio row for each blood sugar type. It keeps no state: the parent
 * owns the chosen type and the ref, and opens the sheet through that ref. A tap hands the type to
 * the parent's setter and closes the sheet, and the mark moves when the parent draws again with
 * the new type.
 */
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { BloodSugarType } from '@/features/health-uploads/self-test/readings'
import { BasePressable } from '@/ui/basics/BasePressable'
import { RadioMark } from '@/ui/pictures/checks'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type SelectBloodSugarTypeProps = {
  bloodSugarTypes: readonly BloodSugarType[]
  bloodSugarTypeSheetRef: RefObject<SheetMethods | null>
  /**
   * While this is undefined, no row is marked.
   */
  selectedBloodSugarType?: BloodSugarType
  setselectedBloodSugarType: (type: BloodSugarType) => void
}

export function SelectBloodSugarType(props: SelectBloodSugarTypeProps) {
  const { bloodSugarTypes, bloodSugarTypeSheetRef, selectedBloodSugarType, setselectedBloodSugarType } = props
  const { height } = useWindowDimensions()

  function choose(type: BloodSugarType) {
    setselectedBloodSugarType(type)
    // A tap on the type that is already chosen comes here too, so it closes the sheet and leaves
    // the choice as it was.
    bloodSugarTypeSheetRef.current?.close()
  }

  return (
    <AppBottomSheet ref={bloodSugarTypeSheetRef} title="Select a Blood Sugar Type">
      {/* Only a minimum, since large letters may need more height. */}
      <View role="radiogroup" style={{ minHeight: height * 0.24 - HEADER }}>
        {bloodSugarTypes.map(type => (
          <BasePressable
            key={type}
            accessibilityRole="radio"
            aria-checked={type === selectedBloodSugarType}
            onPress={() => choose(type)}
            customStyle={styles.row}
          >
            <Text style={styles.label}>{type}</Text>
            <RadioMark isChosen={type === selectedBloodSugarType} />
          </BasePressable>
        ))}
      </View>
    </AppBottomSheet>
  )
}

/** The height of the handle and the title. */
const HEADER = 90

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  label: { flex: 1, fontSize: 14 },
})
