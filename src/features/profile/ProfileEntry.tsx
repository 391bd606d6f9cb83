/*
 * Draws one pressable row: an icon in a tinted square, a label and a chevron. The whole row reacts
 * to the press.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/**
 * `isLast` drops the dividing line, which would otherwise have no entry below it.
 */
type ProfileEntryProps = { icon: ReactNode; label: string; isLast?: boolean; onPress: () => void }

export const ProfileEntry = ({ icon, label, isLast, onPress }: ProfileEntryProps) => (
  <BasePressable onPress={onPress} customStyle={styles.entry}>
    <View style={styles.icon}>{icon}</View>
    <View style={[styles.rest, isLast && styles.last]}>
      <Text style={styles.label}>{label}</Text>
      <ChevronRight size={18} color={Colors.stone} />
    </View>
  </BasePressable>
)

/**
 * The line belongs to `rest` and not to the row, so it starts behind the icon, 54 from the left
 * (40 for the square and 14 for the gap). The height is a minimum, which lets a label that wraps
 * make its row taller.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  rest: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  last: { borderBottomWidth: 0 },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: Colors.green10,
  },
  label: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 15, lineHeight: 22 },
})
