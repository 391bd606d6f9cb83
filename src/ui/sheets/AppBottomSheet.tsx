import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Sheet } from '@/ui/sheets/Sheet'
import type { SheetSettings } from '@/ui/sheets/sheet.types'
import { SheetScrollView } from '@/ui/sheets/sheetParts'

/** The title stands above the content unless the sheet is `modal` or `scrollVIew`; screen readers always get it. */
type Named =
  { title: string; accessibilityLabel?: string } | { title?: undefined; accessibilityLabel: string }

type AppBottomSheetProps = Omit<SheetSettings, 'accessibilityLabel'> &
  Named & {
    /** `present` opens it, with fresh content each time. Without `modal`, `expand` or `snapToIndex` open it. */
    modal?: boolean
    /** The content brings its own header and spacing, and its own list if it needs one. */
    scrollVIew?: boolean
    backgroundColor?: string
    /** Stays at the lower edge; the content ends above it. */
    footer?: ReactNode
    children: ReactNode
  }

/** The sheet for new code: a drag, the back button or a press beside it closes it. */
export function AppBottomSheet(props: AppBottomSheetProps) {
  const { modal = false, scrollVIew = false, title, backgroundColor, footer, children, ...settings } = props
  return (
    <Sheet
      isPresented={modal}
      isClosable
      dimmedFrom={0}
      title={modal || scrollVIew ? undefined : title}
      index={modal ? 0 : -1}
      enablePanDownToClose
      backgroundStyle={backgroundColor ? { backgroundColor } : undefined}
      footerComponent={footer}
      {...settings}
      accessibilityLabel={
        props.title === undefined ? props.accessibilityLabel : (props.accessibilityLabel ?? props.title)
      }
    >
      {scrollVIew ? (
        children
      ) : (
        <SheetScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {children}
        </SheetScrollView>
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingBottom: 20 } })
