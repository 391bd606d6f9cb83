import { StyleSheet } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DarkBlur } from '@/ui/dialogs/DarkBlur'

/** Draws `ModalBackdrop`, which loads this file when it is first shown. */
export const BlurredBackdrop = ({ onClose }: { onClose: () => void }) => (
  <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.layer}>
    <DarkBlur intensity={20} />
    <BasePressable accessibilityLabel="Close" onPress={onClose} customStyle={styles.closingArea} />
  </Animated.View>
)

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 999 },
  closingArea: { flex: 1, cursor: 'auto' },
})
