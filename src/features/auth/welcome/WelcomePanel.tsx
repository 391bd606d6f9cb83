/*
 * Shows the greeting, the login button and the legal line in a panel at the lower end of the
 * welcome, and logs out whoever was signed in when it appears. Two exported components share the
 * panel and differ only in the `onLogin` that they hand to it: one sets a flag in the store, the
 * other navigates.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { logoutUser, setShowLogin } from '@/core/auth/authSlice'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppDispatch } from '@/core/store/state'
import { column } from '@/features/auth/column'
import { LegalLine } from '@/features/auth/LegalLine'
import { useAppNavigation } from '@/features/auth/useAppNavigation'
import { useIsSigningIn } from '@/features/auth/useIsSigningIn'
import { GradientSubmitButton } from '@/ui/buttons/GradientSubmitButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { VelzinLogo } from '@/ui/pictures/VelzinLogo'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Opens the step that the customer has reached, as a sheet over the welcome. */
export function WelcomeBottomSheet() {
  const dispatch = useAppDispatch()
  return <WelcomePanel onLogin={() => dispatch(setShowLogin({ flag: true }))} />
}

/**
 * Goes to the sign-up route, and leaves the flag that `setShowLogin` sets as it is.
 */
export function WelcomeComponentNew() {
  const navigation = useAppNavigation()
  return <WelcomePanel onLogin={() => navigation.navigate(RouteNames.SIGNUP)} />
}

/**
 * The logout runs when the panel mounts, not when the button is pressed, so mounting it again logs
 * out again. `void` matters in that effect: React would take a returned value for a cleanup
 * function.
 */
function WelcomePanel({ onLogin }: { onLogin: () => void }) {
  const dispatch = useAppDispatch()
  const isSigningIn = useIsSigningIn()
  // The inset becomes padding inside the panel, so its white reaches the screen's edge while the
  // legal line stays above the system's bar.
  const { bottom } = useSafeAreaInsets()
  const measure = useMeasuredBar()

  // An earlier customer, or an unfinished sign-in, may have left data on the phone. The next customer must not get
  // them.
  useEffect(() => void dispatch(logoutUser()), [dispatch])

  return (
    <View onLayout={measure} style={[styles.panel, { paddingBottom: bottom + V(16) }]}>
      <View style={styles.welcome}>
        <Text style={styles.greeting}>Welcome to</Text>
        <View accessible accessibilityRole="image" accessibilityLabel="Velzin">
          <VelzinLogo width={H(180)} height={H(20)} />
        </View>
      </View>
      <View style={styles.button}>
        <GradientSubmitButton
          buttonText="Login/Signup"
          isLoading={isSigningIn}
          onSubmit={() => {
            // The event goes out before `onLogin`, so the press is counted whichever way the
            // sign-in continues.
            MixpanelInstanceEvent('Signup_Login_Clicked')
            onLogin()
          }}
        />
      </View>
      <LegalLine />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: V(16),
    paddingTop: V(24),
    paddingHorizontal: H(24),
    borderTopLeftRadius: H(24),
    borderTopRightRadius: H(24),
    backgroundColor: Colors.white,
    boxShadow: `0px -6px 24px ${withOpacity(Colors.orange160, 0.1)}`,
  },
  welcome: { alignItems: 'center', gap: V(10), marginBottom: V(8) },
  button: column,
  greeting: { color: Colors.grey80, fontSize: H(16), lineHeight: H(20), textAlign: 'center' },
})
