/*
 * Keeps the chosen reason in local state and hands it to the parent when the deletion is
 * confirmed. The sheet makes no request itself: the parent's callback decides what becomes of the
 * reason. One ref serves both sides, since the parent opens the sheet through it and the buttons
 * here close it.
 */
import { useState, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RadioMark } from '@/ui/pictures/checks'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

/**
 * Each text is the label, the React key and the value handed to the parent, so the texts must
 * differ, and a new wording also changes the reason that is passed on.
 */
const REASONS = ['Name is incorrect', 'Value is incorrect', 'Unit is incorrect']

type DeleteInvestigationBottomSheetProps = {
  deleteInvestigationRef: RefObject<SheetMethods | null>
  /** Called with the reason, or with an empty text. */
  deleteParameter: (reason: string) => void
}

/** Asks the customer what is wrong with a value. */
export function DeleteInvestigationBottomSheet(props: DeleteInvestigationBottomSheetProps) {
  const { deleteInvestigationRef: sheet, deleteParameter } = props
  // Empty until a reason is pressed, and confirming is possible even then. Neither button clears
  // it, so a choice lasts as long as this component stays mounted.
  const [chosen, setChosen] = useState('')

  // The sheet closes straight after the call. It doesn't wait for the outcome, which is the
  // parent's to show.
  function confirm() {
    deleteParameter(chosen)
    sheet.current?.close()
  }

  return (
    <AppBottomSheet ref={sheet} title="Are you sure?" backgroundColor={Colors.grey05}>
      <Text style={styles.label}>Select Reason:</Text>
      <View role="radiogroup" aria-label="Select Reason:" style={styles.reasons}>
        {REASONS.map(reason => (
          <BasePressable
            key={reason}
            accessibilityRole="radio"
            aria-checked={reason === chosen}
            onPress={() => setChosen(reason)}
            customStyle={styles.reason}
          >
            <RadioMark isChosen={reason === chosen} />
            <Text style={styles.reasonText}>{reason}</Text>
          </BasePressable>
        ))}
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <CustomButton label="Yes, Delete" danger fullWidth onPress={confirm} />
        </View>
        <View style={styles.button}>
          <CustomButton label="Cancel" secondary fullWidth onPress={() => sheet.current?.close()} />
        </View>
      </View>
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  label: { marginTop: 8, marginBottom: 12, fontFamily: Fonts.manropeSemiBold, fontSize: 14 },
  reasons: { borderRadius: 12, backgroundColor: Colors.white },
  reason: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  reasonText: { fontFamily: Fonts.manropeMedium, fontSize: 14 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 20 },
  button: { flex: 1 },
})
