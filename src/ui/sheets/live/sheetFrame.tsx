import {
  BottomSheetBackdrop,
  BottomSheetFooter,
  BottomSheetHandle,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  type BottomSheetFooterProps,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet'
import { createContext, use, type ReactNode } from 'react'
import { Pressable, StyleSheet, View, type ColorValue, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Colors } from '@/ui/kit/colors'
import type { SheetFrame, SheetSettings } from '@/ui/sheets/sheet.types'
import { SheetTitle } from '@/ui/sheets/SheetTitle'

// The library needs components that stay the same. Values that differ between sheets reach them through this context.
export const Frame = createContext<
  Pick<SheetFrame, 'dimmedFrom' | 'title'> & { footer?: ReactNode; color?: ColorValue; close?: () => void }
>({ dimmedFrom: 0 })

/** The sheet's colour. The background lies over the body, so its colour counts, unless it is transparent. */
export const colorOf = ({ backgroundStyle, style }: Pick<SheetSettings, 'backgroundStyle' | 'style'>) =>
  [backgroundStyle, style]
    .map(layer => StyleSheet.flatten(layer as ViewStyle)?.backgroundColor)
    .find(color => color && color !== 'transparent') ?? Colors.white

export function Backdrop(props: BottomSheetBackdropProps) {
  const { dimmedFrom, close } = use(Frame)
  return (
    <BottomSheetBackdrop
      {...props}
      appearsOnIndex={dimmedFrom}
      disappearsOnIndex={-1}
      enableTouchThrough
      pressBehavior="none"
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      accessibilityHint={null}
    >
      {close && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={close}
          style={styles.closingArea}
        />
      )}
    </BottomSheetBackdrop>
  )
}

export const Background = ({ style }: BottomSheetBackgroundProps) => (
  <View pointerEvents="none" style={[styles.background, style]} />
)

export function Handle(props: BottomSheetHandleProps) {
  const { title } = use(Frame)
  return (
    <BottomSheetHandle
      {...props}
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      accessibilityHint={null}
    >
      {title && <SheetTitle style={styles.title}>{title}</SheetTitle>}
    </BottomSheetHandle>
  )
}

export function Footer(props: BottomSheetFooterProps) {
  const { footer, color } = use(Frame)
  const { bottom } = useSafeAreaInsets()
  return (
    <BottomSheetFooter {...props} style={{ paddingBottom: bottom, backgroundColor: color }}>
      {footer}
    </BottomSheetFooter>
  )
}

const styles = StyleSheet.create({
  closingArea: { flex: 1, outlineWidth: 0 },
  background: { backgroundColor: Colors.white, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  title: { paddingBottom: 0 },
})
