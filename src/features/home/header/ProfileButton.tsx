import { StyleSheet } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Person } from '@/ui/pictures/signs'
import { ms } from '@/ui/scale'

type ProfileButtonProps = { onPress?: () => void; isOnDark?: boolean }

export const ProfileButton = ({ onPress, isOnDark }: ProfileButtonProps) => (
  <BasePressable
    accessibilityLabel="Account and settings"
    hitSlop={8}
    onPress={onPress}
    customStyle={[styles.button, isOnDark && styles.onDark]}
  >
    <Person size={ms(20)} color={isOnDark ? Colors.white : Colors.orange120} />
  </BasePressable>
)

const styles = StyleSheet.create({
  button: {
    width: ms(34),
    height: ms(34),
    borderRadius: ms(17),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.orange20,
  },
  onDark: { backgroundColor: withOpacity(Colors.white, 0.14) },
})
