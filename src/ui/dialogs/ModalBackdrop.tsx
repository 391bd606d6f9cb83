import { lazy, Suspense } from 'react'
import { StyleSheet } from 'react-native'
import { LightButtons } from '@/ui/bars/LightButtons'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors, withOpacity } from '@/ui/kit/colors'

type ModalBackdropProps = { onClose: () => void }

/** Shown until the blur is loaded. */
const PlainBackdrop = ({ onClose }: ModalBackdropProps) => (
  <BasePressable accessibilityLabel="Close" onPress={onClose} customStyle={styles.plain} />
)

// Few screens need a blur, and no screen should fail if the blur can't be loaded.
const BlurredBackdrop = lazy(() =>
  import('@/ui/dialogs/BlurredBackdrop').then(
    module => ({ default: module.BlurredBackdrop }),
    () => ({ default: PlainBackdrop }),
  ),
)

/** A dark blur over a screen, behind a floating menu or a tutorial. A touch on it closes the menu or the tutorial. */
export function ModalBackdrop({ onClose }: ModalBackdropProps) {
  return (
    <>
      <Suspense fallback={<PlainBackdrop onClose={onClose} />}>
        <BlurredBackdrop onClose={onClose} />
      </Suspense>
      <DoubleTapShield />
      <LightButtons />
    </>
  )
}

const styles = StyleSheet.create({
  plain: {
    position: 'absolute',
    inset: 0,
    zIndex: 999,
    backgroundColor: withOpacity(Colors.black, 0.5),
    cursor: 'auto',
  },
})
