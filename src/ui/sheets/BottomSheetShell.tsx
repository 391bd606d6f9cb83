import type { ReactNode } from 'react'
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Sheet, type SheetSettings } from '@/ui/sheets/Sheet'
import { SheetScrollView } from '@/ui/sheets/sheetParts'
import { useSheetStyles } from '@/ui/sheets/sheetStyles'

type BottomSheetShellProps = SheetSettings & {
  children: ReactNode
  /** Called with false when the sheet has closed. */
  setShow: (isShown: boolean) => void
  pressBehavior?: 'close' | 'none'
  /** It stands in a presented sheet, and dims at once instead of at its second position. */
  isModal?: boolean
  customStyles?: StyleProp<ViewStyle>
}

/** A sheet in the place where it is written. It opens when it is mounted; its owner removes it when it has closed. */
export function BottomSheetShell(props: BottomSheetShellProps) {
  const { children, setShow, pressBehavior = 'close', isModal = false, customStyles, ...settings } = props
  const styles = useSheetStyles()
  const { top } = useSafeAreaInsets()
  const isClosable = pressBehavior === 'close'
  return (
    <Sheet
      isClosable={isClosable}
      dimmedFrom={isModal ? 0 : 1}
      style={[styles.body, customStyles]}
      backgroundStyle={styles.background}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      topInset={top}
      enablePanDownToClose={isClosable}
      onClose={() => {
        Keyboard.dismiss()
        setShow(false)
      }}
      {...settings}
    >
      <SheetScrollView
        scrollEnabled={false}
        disableScrollViewPanResponder
        keyboardShouldPersistTaps="handled"
        enableFooterMarginAdjustment={Boolean(settings.footer)}
      >
        {children}
      </SheetScrollView>
    </Sheet>
  )
}
