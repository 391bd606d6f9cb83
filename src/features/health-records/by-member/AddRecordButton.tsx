import { StyleSheet } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Plus } from '@/ui/pictures/signs'

/** Floats over a list of records. */
export const AddRecordButton = ({ onPress }: { onPress: () => void }) => (
  <BasePressable accessibilityLabel="Add a health record" onPress={onPress} customStyle={styles.button}>
    <Plus size={34} color={Colors.white} />
  </BasePressable>
)

const SIZE = 75

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 24,
    bottom: 85,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 6,
    borderColor: Colors.white,
    borderRadius: SIZE / 2,
    backgroundColor: Colors.orange100,
    ...elevationShadowStyle(6),
  },
})
