/*
 * Turns a record of names and handlers into a wrapping row of buttons. The name is the label, the
 * test ID and the React key at once, so renaming an entry also changes how tests find it.
 */
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** One button for each thing that can be opened, named after it. */
export const Openers = ({ open }: { open: Record<string, () => void> }) => (
  <View style={styles.row}>
    {Object.entries(open).map(([name, onPress]) => (
      <BasePressable key={name} testID={name} onPress={onPress} customStyle={styles.button}>
        <Text style={styles.text}>{name}</Text>
      </BasePressable>
    ))}
  </View>
)

/**
 * The radius is half the minimum height, which gives a one-line button fully round ends.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: Colors.orange10,
  },
  text: { fontFamily: Fonts.manropeBold, fontSize: 13 },
})
