/*
 * A round button that shows the avatar of SELF, with a white ring on dark grounds, and hands its
 * press to the caller.
 */
import { StyleSheet } from 'react-native'
import { SELF } from '@/core/user/familyLooks'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

type ProfileButtonProps = { onPress?: () => void; isOnDark?: boolean }

export const ProfileButton = ({ onPress, isOnDark }: ProfileButtonProps) => (
  <BasePressable
    accessibilityLabel="Account and settings"
    hitSlop={8}
    onPress={onPress}
    customStyle={[styles.button, isOnDark && styles.onDark]}
  >
    <MemberAvatar person={SELF} size={isOnDark ? SIZE - 2 * RING : SIZE} />
  </BasePressable>
)

const SIZE = H(34)
/**
 * The border takes this much from both sides, so the avatar shrinks by twice as much: with a SIZE
 * of 34 it is 31 wide and stays inside the ring.
 */
const RING = 1.5

const styles = StyleSheet.create({
  button: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  onDark: { borderWidth: RING, borderColor: Colors.white },
})
