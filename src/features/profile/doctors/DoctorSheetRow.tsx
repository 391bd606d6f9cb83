import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RadioMark } from '@/ui/pictures/checks'
import { Person } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type DoctorSheetRowProps = {
  doctor: Doctor
  isChosen: boolean
  /** Left out where the doctors are only looked at. */
  onPress?: () => void
}

export function DoctorSheetRow({ doctor, isChosen, onPress }: DoctorSheetRowProps) {
  const content = (
    <>
      <DoctorBadge color={Colors.deepGreen120}>
        <Person size={22} color={Colors.white} />
      </DoctorBadge>
      <View style={styles.texts}>
        <Text style={styles.name}>{doctor.name}</Text>
        <Text style={styles.number}>+91 - {doctor.mobile_number || 'N/A'}</Text>
      </View>
    </>
  )
  if (!onPress) return <View style={styles.row}>{content}</View>
  return (
    <BasePressable role="radio" aria-checked={isChosen} onPress={onPress} customStyle={styles.row}>
      {content}
      <RadioMark isChosen={isChosen} />
    </BasePressable>
  )
}

export const DoctorBadge = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={[styles.badge, { backgroundColor: color }]}>{children}</View>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  badge: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: Fonts.manropeBold, fontSize: 15 },
  number: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: 13 },
})
