import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { system } from '@/platform/device/system'
import { H } from '@/ui/scale'
import { Sheet } from '@/ui/sheets/Sheet'
import type { SheetSettings } from '@/ui/sheets/sheet.types'
import { BottomSheetViewComponent } from '@/ui/sheets/sheetParts'
import { useSheetStyles } from '@/ui/sheets/sheetStyles'

const MAX_CONTENT_HEIGHT = H(system.windowSize().height / 2)

type BottomSheetModalShellProps = SheetSettings & {
  children: ReactNode
  /** Called with false when the sheet has gone. */
  setShow?: (isShown: boolean) => void
  pressBehavior?: 'close' | 'none'
  /** It can also be dragged down to close, unless `pressBehavior` is "none". */
  isModal?: boolean
  customStyles?: StyleProp<ViewStyle>
}

/** A sheet that its owner presents through the reference: as high as its content, up to half the window. */
export function BottomSheetModalShell(props: BottomSheetModalShellProps) {
  const { children, setShow, pressBehavior = 'close', isModal = false, customStyles, ...settings } = props
  const styles = useSheetStyles()
  const isClosable = pressBehavior !== 'none'
  const reportClosing = () => setShow?.(false)
  return (
    <Sheet
      isPresented
      isClosable={isClosable}
      dimmedFrom={0}
      style={[styles.body, customStyles]}
      backgroundStyle={styles.background}
      enablePanDownToClose={isClosable && isModal}
      maxDynamicContentSize={MAX_CONTENT_HEIGHT}
      onDismiss={reportClosing}
      onClose={reportClosing}
      {...settings}
    >
      <BottomSheetViewComponent>{children}</BottomSheetViewComponent>
    </Sheet>
  )
}
