import type { ReactNode, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

export type SheetMessage = { icon?: ReactNode; title: string; description: string }

type MessageSheetProps = SheetMessage & {
  ref?: Ref<SheetMethods>
  setShow?: (isShown: boolean) => void
  /** The buttons: nothing else closes the sheet. */
  children: ReactNode
}

/** Tells the customer something that needs an answer. */
export function MessageSheet({ ref, setShow, icon, title, description, children }: MessageSheetProps) {
  return (
    <BottomSheetModalShell
      ref={ref}
      setShow={setShow}
      accessibilityLabel={title}
      pressBehavior="none"
      // If buttons lay below the edge of a small phone, nobody could close the sheet.
      maxDynamicContentSize={undefined}
      backgroundStyle={styles.background}
    >
      <View style={styles.content}>
        {icon && <View style={styles.icon}>{icon}</View>}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{description}</Text>
        <View style={styles.buttons}>{children}</View>
      </View>
    </BottomSheetModalShell>
  )
}

export const messageWidth = system.windowSize().width - H(48)

const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  content: { alignItems: 'center', margin: H(24) },
  icon: { marginBottom: V(16) },
  title: {
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(16),
    textAlign: 'center',
  },
  description: {
    marginTop: V(8),
    fontFamily: Fonts.montserratMedium,
    fontSize: H(12),
    lineHeight: V(18),
    color: Colors.slate,
    textAlign: 'center',
  },
  buttons: {
    width: messageWidth,
    minHeight: V(48),
    marginTop: V(24),
    alignItems: 'center',
  },
})
