/*
 * Draws a pressable row with a plus sign in a pale circle and the caller's label beside it. It
 * keeps no state: a press goes straight to `onPress`.
 */
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Plus } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/** The last row of a sheet's list: a press adds another entry. */
export const AddRow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <BasePressable onPress={onPress} customStyle={styles.row}>
    <View style={styles.circle}>
      <Plus size={22} color={Colors.deepGreen120} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </BasePressable>
)

/**
 * The circle is round because its radius, 24, is half of its 48 points. A row of at least 64
 * leaves 8 above and below it, and a taller label makes the row grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.green10,
  },
  label: { fontFamily: Fonts.manropeBold, fontSize: 15, color: Colors.deepGreen120 },
})
