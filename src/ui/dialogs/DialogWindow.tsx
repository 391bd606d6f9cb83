import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Fading } from '@/platform/views/motion/fading'
import { LightButtons } from '@/ui/bars/LightButtons'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { ScreenModal } from '@/ui/dialogs/ScreenModal'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { lazyComponent } from '@/ui/loading/lazyComponent'

const DarkBlur = lazyComponent(async () => (await import('@/ui/dialogs/DarkBlur')).DarkBlur)

type DialogWindowProps = {
  isVisible: boolean
  /** The dialog's name for screen readers. */
  accessibilityLabel: string
  /** Called by the back button, and by a press beside the card. */
  onClose: () => void
  /** Called by a press beside the card instead of `onClose`, if closing would lose typed text. */
  onPressBeside?: () => void
  /** Blurs the app as well as darkening it. Such a dialog closes without fading out. */
  isBlurred?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * A dialog of your own: it darkens the whole app and shows a card in the middle. For a simple question use
 * `CommonDialog`.
 */
export function DialogWindow(props: DialogWindowProps) {
  const { isVisible, accessibilityLabel, onClose, onPressBeside = onClose } = props
  const { isBlurred = false, style, children } = props
  const { top, bottom } = useSafeAreaInsets()
  const Window = isBlurred ? FadingIn : View
  return (
    <ScreenModal
      visible={isVisible}
      aria-label={accessibilityLabel}
      transparent
      animationType={isBlurred ? 'none' : 'fade'}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <Window
        // A dialog that is fading out has been answered already.
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}
      >
        {isBlurred && <DarkBlur intensity={10} />}
        <Pressable
          // Users of screen readers close it with the back button or with the card's own buttons.
          accessible={false}
          tabIndex={-1}
          onPress={onPressBeside}
          style={styles.backdrop}
        />
        <View pointerEvents="box-none" style={[styles.middle, style]}>
          {children}
        </View>
        {isVisible && (
          <>
            <DoubleTapShield />
            <LightButtons />
          </>
        )}
      </Window>
    </ScreenModal>
  )
}

const FadingIn = (view: ViewProps) => <Fading leavesAtOnce {...view} />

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
