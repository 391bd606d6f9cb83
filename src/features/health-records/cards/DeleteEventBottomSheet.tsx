import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type DeleteEventBottomSheetProps = {
  deleteSheetRef: RefObject<SheetMethods | null>
  onDelete: () => void
  onClose: () => void
}

export function DeleteEventBottomSheet({ deleteSheetRef, onDelete, onClose }: DeleteEventBottomSheetProps) {
  return (
    <AppBottomSheet
      ref={deleteSheetRef}
      modal
      accessibilityLabel="Delete this record?"
      handleIndicatorStyle={styles.handle}
      onClose={onClose}
    >
      <Heading style={styles.question}>Are you sure?</Heading>
      <View style={styles.answers}>
        <BasePressable customStyle={[styles.answer, styles.deletion]} onPress={onDelete}>
          <Text style={[styles.text, styles.deletionText]}>Yes, Delete</Text>
        </BasePressable>
        <BasePressable
          customStyle={[styles.answer, styles.cancel]}
          onPress={() => deleteSheetRef.current?.close()}
        >
          <Text style={[styles.text, styles.cancelText]}>Cancel</Text>
        </BasePressable>
      </View>
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  handle: { backgroundColor: Colors.grey20 },
  question: { fontFamily: Fonts.manropeBold, fontSize: 18, lineHeight: 26, textAlign: 'center' },
  answers: { flexDirection: 'row', gap: 12, marginTop: 20 },
  answer: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  deletion: { backgroundColor: Colors.grey05 },
  cancel: { backgroundColor: Colors.grey100 },
  text: { fontFamily: Fonts.manropeBold, fontSize: 14, textAlign: 'center' },
  deletionText: { color: Colors.red100 },
  cancelText: { color: Colors.white },
})
