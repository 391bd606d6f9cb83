import type { ReactNode } from 'react'
import { Modal, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors, withOpacity } from '@/ui/kit/colors'

type DialogWindowProps = {
  isVisible: boolean
  /** The back button, or a press beside the card. */
  onClose: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Darkens the whole app and holds a card in its middle. */
export function DialogWindow({ isVisible, onClose, style, children }: DialogWindowProps) {
  return (
    <Modal
      visible={isVisible}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={[styles.window, style]}>
        <Pressable
          // Screen readers close with the back button or with the card's own buttons.
          accessible={false}
          tabIndex={-1}
          onPress={onClose}
          style={styles.backdrop}
        />
        {children}
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: {
    position: 'absolute',
    inset: 0,
    backgroundColor: withOpacity(Colors.black, 0.5),
    cursor: 'auto',
  },
})
