/*
 * Draws a radio answer with a doctor's lines, an optional pencil and an optional note. It keeps no
 * state: the parent says what is chosen and hears of presses through the callbacks. The pencil
 * sits beside the radio's pressable and not inside it, so pressing it edits without choosing.
 */
import { StyleSheet, View } from 'react-native'
import { DoctorLines, type DoctorLinesProps } from '@/features/member-details/doctor/DoctorLines'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RadioMark } from '@/ui/pictures/checks'
import { Pencil } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type DoctorRowProps = DoctorLinesProps & {
  isChosen: boolean
  /**
   * Has an effect only together with isChosen, so the note isn't shown under an answer that is not
   * picked.
   */
  hasSentOrder?: boolean
  onPress: () => void
  /**
   * Without it there is no pencil, and the answer takes the full width through its flex of 1.
   */
  onEdit?: () => void
}

/** One answer to the question who prescribed the tests. */
export const DoctorRow = ({ title, lines, isChosen, hasSentOrder, onPress, onEdit }: DoctorRowProps) => (
  <View style={styles.whole}>
    <View style={styles.row}>
      <BasePressable role="radio" aria-checked={isChosen} onPress={onPress} customStyle={styles.answer}>
        <View style={styles.mark}>
          <RadioMark isChosen={isChosen} size={H(20)} />
        </View>
        <DoctorLines title={title} lines={lines} />
      </BasePressable>
      {onEdit && (
        <BasePressable accessibilityLabel={`Edit ${title}`} onPress={onEdit} customStyle={styles.edit}>
          <Pencil size={H(20)} color={Colors.green120} />
        </BasePressable>
      )}
    </View>
    {isChosen && hasSentOrder && (
      <View style={styles.note}>
        <Text style={styles.noteText}>We have received an order from your doctor</Text>
      </View>
    )}
  </View>
)

/**
 * At a font scale of 1.5 the mark's box is one and a half times H(20) high, and the radio, which
 * keeps its size, is centred in it. The note's negative margin takes H(4) back from the answer's
 * bottom padding of H(14), which leaves a gap of H(10).
 */
const styles = StyleSheet.create({
  whole: { borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
  row: { flexDirection: 'row' },
  answer: { flex: 1, flexDirection: 'row', gap: H(12), paddingVertical: H(14) },
  // Level with the name, whose line grows with the system's text.
  mark: { height: H(20) * system.fontScale, justifyContent: 'center' },
  edit: { width: 44, alignItems: 'flex-end', justifyContent: 'center' },
  note: {
    marginTop: -H(4),
    marginBottom: H(14),
    paddingHorizontal: H(12),
    paddingVertical: H(6),
    borderRadius: 999,
    backgroundColor: Colors.green10,
  },
  noteText: {
    color: Colors.green140,
    fontFamily: Fonts.manropeSemiBold,
    fontSize: H(11),
    textAlign: 'center',
  },
})
