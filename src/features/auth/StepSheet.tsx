import type { ReactNode, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { ChevronLeft } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { useBackButton } from '@/ui/useBackButton'

type StepSheetProps = {
  ref?: Ref<SheetMethods>
  accessibilityLabel: string
  /** In design points. Large text and messages of errors make the sheet higher. */
  leastHeight: number
  setShow: (isShown: boolean) => void
  /** Without it there is no way back. */
  onBack?: () => void
  children: ReactNode
}

/** One step of signing in as a sheet, which only its own buttons close. */
export function StepSheet({ leastHeight, onBack, children, ...sheet }: StepSheetProps) {
  useBackButton(() => onBack?.(), Boolean(onBack))
  return (
    <BottomSheetShell {...sheet} enableDynamicSizing pressBehavior="none" isModal customStyles={styles.sheet}>
      <View style={[styles.content, { minHeight: H(leastHeight) }]}>
        {onBack && (
          <BasePressable accessibilityLabel="Back" onPress={onBack} customStyle={styles.back}>
            <ChevronLeft size={24} />
          </BasePressable>
        )}
        {children}
      </View>
    </BottomSheetShell>
  )
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.white },
  content: { gap: V(12), paddingHorizontal: H(24), paddingTop: V(20), paddingBottom: V(20) },
  back: { alignSelf: 'flex-start', margin: -10, marginLeft: -16, padding: 10 },
})
