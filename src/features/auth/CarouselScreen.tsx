/*
 * Builds the older welcome screen as a stack: the carousel with its panel at the bottom, then the
 * sheets for name and sign-up, then the notice of a delayed account. Flags in the auth slice
 * decide whether the welcome part can be reached.
 */
import { StyleSheet } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { AccountDelay } from '@/features/auth/AccountDelay'
import { FullnameBottomSheet } from '@/features/auth/FullnameBottomSheet'
import { PermissionsBottomSheet } from '@/features/auth/PermissionsBottomSheet'
import { SignupBottomSheet } from '@/features/auth/SignupBottomSheet'
import { WelcomeCarousel } from '@/features/auth/WelcomeCarousel'
import { WelcomeBottomSheet } from '@/features/auth/WelcomePanel'
import { Unreachable } from '@/platform/unreachable'

/** Later ones lie over earlier ones. */
export function CarouselScreen() {
  // True as soon as one of the steps or the delay lies over the welcome part. The sheets stay
  // outside `Unreachable`, or they would be cut off along with it.
  const isCovered = useAppSelector(
    ({ auth }) => auth.showSignup || auth.showOTP || auth.showFullName || auth.nameStep === 'delayed',
  )
  return (
    <PermissionsBottomSheet>
      <Unreachable when={isCovered} style={styles.welcome}>
        <WelcomeCarousel />
        <WelcomeBottomSheet />
      </Unreachable>
      <FullnameBottomSheet />
      <SignupBottomSheet />
      <AccountDelay />
    </PermissionsBottomSheet>
  )
}

const styles = StyleSheet.create({ welcome: { flex: 1, justifyContent: 'flex-end' } })
