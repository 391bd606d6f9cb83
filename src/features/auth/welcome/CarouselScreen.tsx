import { StyleSheet } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { AccountDelay } from '@/features/auth/AccountDelay'
import { PermissionsBottomSheet } from '@/features/auth/consent/PermissionsBottomSheet'
import { FullnameBottomSheet } from '@/features/auth/name/FullnameBottomSheet'
import { SignupBottomSheet } from '@/features/auth/phone/SignupBottomSheet'
import { WelcomeCarousel } from '@/features/auth/welcome/WelcomeCarousel'
import { WelcomeBottomSheet } from '@/features/auth/welcome/WelcomePanel'
import { Unreachable } from '@/platform/views/unreachable'

/** Later ones lie over earlier ones. */
export function CarouselScreen() {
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
