import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Sheet } from '@/ui/sheets/Sheet'
import type { SheetSettings } from '@/ui/sheets/sheet.types'
import { SheetScrollView } from '@/ui/sheets/sheetParts'
import { useSheetStyles } from '@/ui/sheets/sheetStyles'

type BottomSheetShellProps = SheetSettings & {
  children: ReactNode
  /** Called with false when the sheet has closed. */
  setShow: (isShown: boolean) => void
  pressBehavior?: 'close' | 'none'
  /** The sheet stands in a presented sheet. It dims the app at once, instead of at its second position. */
  isModal?: boolean
  /** The content has a `SheetScrollView` or list of its own, so it isn't put into another one. */
  hasList?: boolean
  customStyles?: StyleProp<ViewStyle>
}

/** A sheet that opens when it is mounted; its owner removes it when it has closed. */
export function BottomSheetShell(props: BottomSheetShellProps) {
  const { children, setShow, pressBehavior = 'close', isModal = false, ...rest } = props
  const { hasList = false, customStyles, ...settings } = rest
  const styles = useSheetStyles()
  const isClosable = pressBehavior === 'close'
  return (
    <Sheet
      isClosable={isClosable}
      dimmedFrom={isModal ? 0 : 1}
      style={[styles.body, customStyles]}
      backgroundStyle={styles.background}
      enablePanDownToClose={isClosable}
      onClose={() => setShow(false)}
      {...settings}
    >
      {hasList ? (
        children
      ) : (
        <SheetScrollView
          scrollEnabled={false}
          disableScrollViewPanResponder
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </SheetScrollView>
      )}
    </Sheet>
  )
}
