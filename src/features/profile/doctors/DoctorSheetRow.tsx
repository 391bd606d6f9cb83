/*
 * Draws a doctor's name and number beside a round badge. With `onPress` the row is a radio button
 * whose mark follows `isChosen`; without it, the same content stands in a plain view. The parent
 * keeps the choice.
 */
import { StyleSheet, View } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { RadioMark } from '@/ui/pictures/checks'
import { PersonFigure } from '@/ui/pictures/PersonFigure'
import { rowTexts } from '@/ui/sheets/rowTexts'
import { Text } from '@/ui/text/Text'

type DoctorSheetRowProps = {
  doctor: Doctor
  isChosen: boolean
  /** Missing if the doctors are only listed. */
  onPress?: () => void
}

export function DoctorSheetRow({ doctor, isChosen, onPress }: DoctorSheetRowProps) {
  // Shared by both forms of the row, so they can't drift apart. `||` turns an empty number into
  // "N/A" as well as a missing one.
  const content = (
    <>
      <View style={styles.badge}>
        <PersonFigure size={22} color={Colors.white} />
      </View>
      <View style={rowTexts.both}>
        <Text style={rowTexts.name}>{doctor.name}</Text>
        <Text style={rowTexts.details}>+91 - {doctor.mobile_number || 'N/A'}</Text>
      </View>
    </>
  )
  // Here `isChosen` has no effect: there is neither a mark nor a radio role.
  if (!onPress) return <View style={styles.row}>{content}</View>
  return (
    <BasePressable role="radio" aria-checked={isChosen} onPress={onPress} customStyle={styles.row}>
      {content}
      <RadioMark isChosen={isChosen} />
    </BasePressable>
  )
}

/**
 * The badge is a circle because its radius of 24 is half its side of 48.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  badge: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.deepGreen120,
  },
})
