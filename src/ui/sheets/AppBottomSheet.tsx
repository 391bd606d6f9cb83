import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Sheet, type SheetSettings } from '@/ui/sheets/Sheet'
import { SheetScrollView } from '@/ui/sheets/sheetParts'

type AppBottomSheetProps = SheetSettings & {
  /** Over the whole app, opened by `present`; otherwise in its place, opened by `expand` or `snapToIndex`. */
  modal?: boolean
  /** The content brings its own scrolling list, header and spacing. */
  scrollVIew?: boolean
  /** Stands above the content of a sheet in its place. */
  title?: string
  backgroundColor?: string
  children: ReactNode
}

export function AppBottomSheet(props: AppBottomSheetProps) {
  const { modal = false, scrollVIew = false, title, backgroundColor, children, ...settings } = props
  const { bottom } = useSafeAreaInsets()
  return (
    <Sheet
      isPresented={modal}
      isClosable
      dimmedFrom={0}
      title={modal || scrollVIew ? undefined : title}
      index={modal ? 0 : -1}
      enablePanDownToClose
      backgroundStyle={backgroundColor ? { backgroundColor } : undefined}
      {...settings}
    >
      {scrollVIew ? (
        children
      ) : (
        <SheetScrollView
          contentContainerStyle={[styles.content, { paddingBottom: Math.max(20, bottom) }]}
          keyboardShouldPersistTaps="handled"
          enableFooterMarginAdjustment={Boolean(settings.footer)}
        >
          {children}
        </SheetScrollView>
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20 } })
