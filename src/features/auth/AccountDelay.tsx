import { StyleSheet, View } from 'react-native'
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context'
import { logoutUser } from '@/core/auth/authSlice'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { column } from '@/features/auth/column'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { LoadingDots } from '@/ui/loading/LoadingDots'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Covers the screen while the record of somebody who has just signed in can't be had. It is asked for meanwhile. */
export function AccountDelay() {
  const dispatch = useAppDispatch()
  const isDelayed = useAppSelector(({ auth }) => auth.nameStep === 'delayed' && !auth.has_onboarded)
  const { bottom } = useSafeAreaInsets()
  useBottomBar(bottom + EDGE + BUTTON_HEIGHT, isDelayed)
  if (!isDelayed) return null
  return (
    <SafeAreaView style={styles.screen}>
      <View role="alert" style={styles.message}>
        <LoadingDots style={styles.dots} />
        <Text style={styles.title}>This is taking longer than usual</Text>
        <Text style={styles.text}>
          You’re signed in, but we can’t reach your account right now. We keep trying, and go on as soon as it
          is there.
        </Text>
      </View>
      <View style={styles.logOut}>
        <SubmitButton
          buttonText="Log Out"
          isSecondary
          textStyle={styles.button}
          onSubmit={() => dispatch(logoutUser())}
        />
      </View>
    </SafeAreaView>
  )
}

const EDGE = H(24)
const BUTTON_HEIGHT = V(48)

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, padding: EDGE, backgroundColor: '#ffffff' },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V(8) },
  dots: { width: 120, height: 120 },
  title: { fontFamily: 'Montserrat-Bold', fontSize: H(18), lineHeight: H(24), textAlign: 'center' },
  text: { maxWidth: 320, color: '#636363', fontSize: H(14), lineHeight: H(21), textAlign: 'center' },
  logOut: { ...column, height: BUTTON_HEIGHT },
  button: { fontSize: H(16) },
})
