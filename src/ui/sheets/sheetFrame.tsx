import {
  BottomSheetBackdrop,
  BottomSheetFooter,
  BottomSheetHandle,
  useBottomSheet,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  type BottomSheetFooterProps,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet'
import { createContext, use, type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { SheetFrame } from '@/ui/sheets/Sheet'
import { Text } from '@/ui/text/Text'

// The library wants components that stay the same. What differs from sheet to sheet reaches them through here.
export const Frame = createContext<SheetFrame & { footer?: ReactNode }>({ isClosable: true, dimmedFrom: 0 })

export function Backdrop(props: BottomSheetBackdropProps) {
  const { isClosable, dimmedFrom } = use(Frame)
  const { close } = useBottomSheet()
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
      {isClosable && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={() => close()}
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
    <BottomSheetHandle {...props} accessible={false}>
      {title && (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      )}
    </BottomSheetHandle>
  )
}

export const Footer = (props: BottomSheetFooterProps) => (
  <BottomSheetFooter {...props}>{use(Frame).footer}</BottomSheetFooter>
)

const styles = StyleSheet.create({
  closingArea: { flex: 1, outlineWidth: 0 },
  background: { backgroundColor: Colors.white, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  title: {
    marginTop: 12,
    fontFamily: Fonts.manropeBold,
    fontSize: 16,
    textAlign: 'center',
  },
})
