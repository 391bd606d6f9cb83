/*
 * Shows a full-screen notice with loading dots and a way to log out while the customer's account
 * record is delayed. It draws its state from the auth slice and sends back nothing but
 * `logoutUser`. The retries happen elsewhere: once the slice no longer says `delayed`, the notice
 * goes away by itself.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { logoutUser } from '@/core/auth/authSlice'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { column } from '@/features/auth/column'
import { AccountOnItsWay } from '@/features/auth/pictures/AccountOnItsWay'
import { PageMessage } from '@/ui/basics/PageMessage'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { LoadingDots } from '@/ui/loading/LoadingDots'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { SafeArea } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

/**
 * Covers the screen if the record of a customer who has just signed in can't be loaded. The app goes on asking for it.
 */
export function AccountDelay() {
  const dispatch = useAppDispatch()
  // Both conditions count: a customer who has already onboarded isn't stopped by a delayed record.
  const isDelayed = useAppSelector(({ auth }) => auth.nameStep === 'delayed' && !auth.has_onboarded)
  const { bottom } = useSafeAreaInsets()
  // Tells the bottom bar how much room the button takes: the system's inset, the padding and the
  // button's height. It is a hook, so it must run before the early return, and `isDelayed`
  // switches it off instead.
  useBottomBar(bottom + EDGE + BUTTON_HEIGHT, isDelayed)
  if (!isDelayed) return null
  return (
    <SafeArea style={styles.screen}>
      <PageMessage
        role="alert"
        picture={<AccountOnItsWay width={200} height={160} />}
        title="This is taking longer than usual"
        text="You’re signed in, but we can’t reach your account right now. We keep trying, and go on as soon as it is there."
      >
        <LoadingDots style={styles.dots} />
      </PageMessage>
      <View style={styles.logOut}>
        <SubmitButton
          buttonText="Log Out"
          isSecondary
          textStyle={styles.button}
          onSubmit={() => dispatch(logoutUser())}
        />
      </View>
    </SafeArea>
  )
}

/**
 * Used by the styles and by the reserved room alike, so a change here keeps the two equal.
 */
const EDGE = H(24)
const BUTTON_HEIGHT = V(48)

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, padding: EDGE, backgroundColor: Colors.white },
  dots: { width: 80, height: 80 },
  logOut: { ...column, height: BUTTON_HEIGHT },
  button: { fontSize: H(16) },
})
