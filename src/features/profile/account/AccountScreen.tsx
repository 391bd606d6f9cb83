import type { ReactNode } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Header } from '@/ui/forms/Header'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useEdgeInset } from '@/ui/SafeArea'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type AccountScreenProps = {
  title: string
  /** One screen back when left out. */
  onBack?: () => void
  /** Stands opposite the back button. */
  action?: ReactNode
  /** Stays below what scrolls. */
  footer?: ReactNode
  children: ReactNode
}

export function AccountScreen({ title, onBack, action, footer, children }: AccountScreenProps) {
  const paddingBottom = useEdgeInset('bottom')
  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <Header onPressBack={onBack} element={action} />
      <ScrollView
        // Android moves a field out of the keyboard's way by itself.
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <Heading>{title}</Heading>
        {children}
      </ScrollView>
      {footer}
    </View>
  )
}

type HeaderActionProps = {
  label: string
  color: string
  icon: ReactNode
  /** A spinner takes the place of the label. */
  isBusy?: boolean
  onPress: () => void
}

export const HeaderAction = ({ label, color, icon, isBusy = false, onPress }: HeaderActionProps) => (
  <BasePressable
    accessibilityLabel={label}
    aria-busy={isBusy}
    hitSlop={10}
    onPress={onPress}
    customStyle={styles.action}
  >
    {icon}
    {isBusy ? (
      <ActivityIndicator aria-hidden size="small" color={Colors.grey60} />
    ) : (
      <Text style={[styles.actionText, { color }]}>{label}</Text>
    )}
  </BasePressable>
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  content: { gap: 24, paddingHorizontal: 20, paddingBottom: 32 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 20 },
  actionText: { fontFamily: Fonts.montserratSemiBold, fontSize: 14 },
})
