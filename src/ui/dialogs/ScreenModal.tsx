import { Modal, StyleSheet, type ModalProps } from 'react-native'
import { system } from '@/platform/device/system'
import { Fading } from '@/platform/views/motion/fading'
import { useIsInFront } from '@/ui/useIsInFront'

/**
 * A window over the whole app that waits unseen while another screen is in front of its own, as sheets do. A screen
 * that a link has covered rests, and could not close it any more.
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
