import { Modal, StyleSheet, type ModalProps } from 'react-native'
import { system } from '@/platform/device/system'
import { Fading } from '@/platform/views/motion/fading'
import { useIsInFront } from '@/ui/useIsInFront'

/**
 * An empty window over the whole app, of which `DialogWindow` is made. Like a sheet, it hides while another screen is
 * in front of its own: a screen that a link has covered is frozen, and couldn't close it.
 */
export function ScreenModal({ animationType, children, ...modal }: ModalProps) {
  if (!useIsInFront()) return null

  // An iPhone shows no next window while one is fading out. If it is the same one that opens again, all touches may go
  // to an empty window from then on.
  if (animationType === 'fade' && system.os === 'ios')
    return (
      <Modal {...modal} animationType="none">
        <Fading leavesAtOnce style={styles.window}>
          {children}
        </Fading>
      </Modal>
    )
  return (
    <Modal {...modal} animationType={animationType}>
      {children}
    </Modal>
  )
}

const styles = StyleSheet.create({ window: { flex: 1 } })
