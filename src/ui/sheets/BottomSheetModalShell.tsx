import type { ReactNode } from 'react'
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { system } from '@/platform/device/system'
import { moderateHorizontalScale } from '@/ui/scale'
import { Sheet, type SheetSettings } from '@/ui/sheets/Sheet'
import { SheetView } from '@/ui/sheets/sheetParts'
import { useSheetStyles } from '@/ui/sheets/sheetStyles'

const MAX_CONTENT_HEIGHT = moderateHorizontalScale(system.windowSize().height / 2)

type BottomSheetModalShellProps = SheetSettings & {
  children: ReactNode
  /** Called with false when the sheet has gone. */
  setShow?: (isShown: boolean) => void
  pressBehavior?: 'close' | 'none'
  /** It can also be dragged down to close, unless `pressBehavior` is "none". */
  isModal?: boolean
  customStyles?: StyleProp<ViewStyle>
}

/** A sheet over the whole app, as high as its content. Its owner presents it through the reference. */
export function BottomSheetModalShell(props: BottomSheetModalShellProps) {
  const { children, setShow, pressBehavior = 'close', isModal = false, customStyles, ...settings } = props
  const styles = useSheetStyles()
  const { bottom } = useSafeAreaInsets()
  const isClosable = pressBehavior !== 'none'
  const reportClosing = () => {
    Keyboard.dismiss()
    setShow?.(false)
  }
  return (
    <Sheet
      isPresented
      isClosable={isClosable}
      dimmedFrom={0}
      style={[styles.body, customStyles]}
      backgroundStyle={styles.background}
      enablePanDownToClose={isClosable && isModal}
      enableDynamicSizing
      maxDynamicContentSize={MAX_CONTENT_HEIGHT}
      onDismiss={reportClosing}
      onClose={reportClosing}
      {...settings}
    >
      <SheetView style={{ paddingBottom: bottom }}>{children}</SheetView>
    </Sheet>
  )
}
