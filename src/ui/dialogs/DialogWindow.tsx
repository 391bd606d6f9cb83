import type { ReactNode } from 'react'
import { Modal, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors, withOpacity } from '@/ui/kit/colors'

type DialogWindowProps = {
  isVisible: boolean
  /** What screen readers call the dialog. */
  accessibilityLabel: string
  /** The back button, or a press beside the card. */
  onClose: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Darkens the whole app and holds a card in the middle, between the system's bars. */
export function DialogWindow({ isVisible, accessibilityLabel, onClose, style, children }: DialogWindowProps) {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Modal
      visible={isVisible}
      aria-label={accessibilityLabel}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View
        // A dialog that is fading out has had its answer.
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}
      >
        <Pressable
          // Screen readers close with the back button or with the card's own buttons.
          accessible={false}
          tabIndex={-1}
          onPress={onClose}
          style={styles.backdrop}
        />
        <View pointerEvents="box-none" style={[styles.middle, style]}>
          {children}
        </View>
        {isVisible && <DoubleTapShield />}
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: {
    position: 'absolute',
    inset: 0,
    backgroundColor: withOpacity(Colors.black, 0.5),
    cursor: 'auto',
  },
})
