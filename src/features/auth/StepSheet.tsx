import { useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { ChevronLeft } from '@/ui/pictures/signs'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { useBackButton } from '@/ui/useBackButton'

type StepSheetProps = {
  ref?: Ref<SheetMethods>
  /** In design points: the lower position, and the higher one where the sheet stays. Large text makes it higher. */
  heights: [low: number, high: number]
  setShow: (isShown: boolean) => void
  /** Without it there is no way back. */
  onBack?: () => void
  children: ReactNode
}

/** One step of signing in as a sheet, which only its own buttons close. */
export function StepSheet({ ref, heights: [low, high], setShow, onBack, children }: StepSheetProps) {
  const sheet = useRef<SheetMethods>(null)
  useImperativeHandle(ref, () => sheet.current!)
  useEffect(() => sheet.current?.expand(), [])
  useBackButton(() => onBack?.(), Boolean(onBack))
  return (
    <BottomSheetShell
      ref={sheet}
      setShow={setShow}
      snapPoints={[H(low)]}
      enableDynamicSizing
      pressBehavior="none"
      backgroundStyle={styles.background}
      customStyles={styles.sheet}
    >
      <View style={[styles.content, { minHeight: H(high) }]}>
        {onBack && (
          <BasePressable accessibilityLabel="Back" hitSlop={12} onPress={onBack} customStyle={styles.back}>
            <ChevronLeft size={24} />
          </BasePressable>
        )}
        {children}
      </View>
    </BottomSheetShell>
  )
}

const corners = { borderTopLeftRadius: 24, borderTopRightRadius: 24 }

const styles = StyleSheet.create({
  sheet: { ...corners, backgroundColor: '#ffffff' },
  background: { ...corners, backgroundColor: '#ffffff' },
  content: { gap: V(12), paddingHorizontal: H(24), paddingTop: V(20), paddingBottom: V(20) },
  back: { alignSelf: 'flex-start', marginLeft: -6 },
})
