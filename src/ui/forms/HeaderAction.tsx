import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { BasePressable, PRESSED_AS_ONE } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type HeaderActionProps = {
  label: string
  color: string
  icon: ReactNode
  /** A spinner takes the place of the label. */
  isBusy?: boolean
  onPress: () => void
}

/** Stands opposite the back button of a `Header`. */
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
      <Text style={[styles.text, { color }]}>{label}</Text>
    )}
  </BasePressable>
)

const styles = StyleSheet.create({
  action: {
    ...PRESSED_AS_ONE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 20,
  },
  text: { fontFamily: Fonts.montserratSemiBold, fontSize: 14 },
})
