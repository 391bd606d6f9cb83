import { Modal, StyleSheet, type ModalProps } from 'react-native'
import { system } from '@/platform/device/system'
import { Fading } from '@/platform/views/motion/fading'
import { useIsInFront } from '@/ui/useIsInFront'

/**
 * An empty window over the whole app, the base of `DialogWindow`. Like a sheet, it hides while another screen is in
 * front of its own. A link may cover its screen, which is then frozen and couldn't close the window.
 */
export function ScreenModal({ animationType, children, ...modal }: ModalProps) {
  if (!useIsInFront()) return null

  // While a window fades out, an iPhone shows no other one. If the same window opens again meanwhile, an empty window
  // may take all touches from then on.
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
