/*
 * Stacks the welcome and the sheets that may follow it. While the name step is 'delayed', the
 * welcome is marked unreachable and the signup sheet is taken out of the tree. The name sheet, the
 * delay notice and the permissions sheet are rendered in either case.
 */
import { StyleSheet } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { AccountDelay } from '@/features/auth/AccountDelay'
import { PermissionsBottomSheet } from '@/features/auth/consent/PermissionsBottomSheet'
import { FullnameBottomSheet } from '@/features/auth/name/FullnameBottomSheet'
import { SignupBottomSheet } from '@/features/auth/phone/SignupBottomSheet'
import { WelcomeCarousel } from '@/features/auth/welcome/WelcomeCarousel'
import { WelcomeBottomSheet } from '@/features/auth/welcome/WelcomePanel'
import { Unreachable } from '@/platform/views/unreachable'

export function CarouselScreen() {
  const isDelayed = useAppSelector(({ auth }) => auth.nameStep === 'delayed')
  return (
    <>
      <Unreachable when={isDelayed} style={styles.welcome}>
        <WelcomeCarousel />
        <WelcomeBottomSheet />
      </Unreachable>
      <FullnameBottomSheet />
      {!isDelayed && <SignupBottomSheet />}
      <AccountDelay />
      <PermissionsBottomSheet />
    </>
  )
}

/**
 * Fills the screen and packs the content against its lower edge.
 */
const styles = StyleSheet.create({ welcome: { flex: 1, justifyContent: 'flex-end' } })
