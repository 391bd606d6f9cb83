import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type SheetQuestionProps = { question: string; yes: string; onYes: () => void; onCancel: () => void }

/** The content of a sheet that asks one question before something is gone. `RemoveOrKeep` explains it as well. */
export const SheetQuestion = ({ question, yes, onYes, onCancel }: SheetQuestionProps) => (
  <>
    <Heading style={styles.question}>{question}</Heading>
    <View style={styles.answers}>
      <BasePressable onPress={onYes} customStyle={[styles.answer, styles.yes]}>
        <Text style={[styles.label, styles.yesLabel]}>{yes}</Text>
      </BasePressable>
      <BasePressable onPress={onCancel} customStyle={[styles.answer, styles.cancel]}>
        <Text style={[styles.label, styles.cancelLabel]}>Cancel</Text>
      </BasePressable>
    </View>
  </>
)

const styles = StyleSheet.create({
  question: { marginTop: 12, textAlign: 'center' },
  answers: { flexDirection: 'row', gap: 12, marginTop: 28 },
  answer: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 10,
  },
  yes: { backgroundColor: Colors.grey05 },
  cancel: { backgroundColor: Colors.grey100 },
  label: { fontFamily: Fonts.manropeBold, fontSize: 15, textAlign: 'center' },
  yesLabel: { color: Colors.red100 },
  cancelLabel: { color: Colors.white },
})
