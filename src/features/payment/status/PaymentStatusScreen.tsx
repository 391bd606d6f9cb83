/*
 * Shows a payment on its way from waiting to success or failure. The route's status drives it:
 * until it is 'loading' the screen just waits, and then an effect asks confirmPayment, whose
 * answer picks the animation and the texts from one table. The screen doesn't navigate itself;
 * confirmPayment schedules the redirect.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { whileWanted } from '@/core/whileWanted'
import { confirmPayment } from '@/features/payment/status/confirmPayment'
import { failureAnimation, waitingAnimation } from '@/features/payment/status/statusAnimations'
import { accessibility } from '@/platform/device/input/accessibility'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { successAnimation } from '@/ui/animations/successAnimation'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SafeArea } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/** Waits for the bank's answer, and shows it. */
export function PaymentStatusScreen({ route }: ScreenProps<'PaymentStatusScreen'>) {
  // Without parameters status is undefined and nothing is asked; id and token fall back to strings
  // because OrderKey is built from them.
  const { status, oms_request_id: id = '', token = '' } = route.params ?? {}
  // This 'loading' also covers the time before the payment has ended, so it isn't the same as the
  // route's status of that name.
  const [outcome, setOutcome] = useState<'loading' | 'success' | 'failed'>('loading')

  // Depends on three plain values, so a new render with the same ones doesn't ask again. That
  // matters because each call of confirmPayment also starts a redirect timer.
  useEffect(() => {
    // What whileWanted returns becomes the effect's cleanup. An undefined answer stops at the &&
    // and leaves the waiting texts up.
    if (status === 'loading')
      return whileWanted(confirmPayment({ id, token }), answer => answer && setOutcome(answer))
  }, [status, id, token])

  const { animation, title, text, hint, foot } = OUTCOMES[outcome]
  // Runs after the first render and again when the outcome changes the texts.
  useEffect(() => accessibility.announce(`${title}. ${text}`), [title, text])

  // The player is keyed by the outcome, so a new outcome mounts a fresh player for its document.
  return (
    <SafeArea style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <View role="alert" style={styles.middle}>
          <AnimationPlayer key={outcome} document={animation} loop style={styles.animation} />
          <Heading style={styles.title}>{title}</Heading>
          <Text style={styles.text}>{text}</Text>
          {hint && <Text style={[styles.text, styles.hint]}>{hint}</Text>}
        </View>
        <View style={styles.foot}>{foot}</View>
      </ScrollView>
    </SafeArea>
  )
}

/**
 * content and middle both grow, which pushes the foot to the bottom of a tall screen and still
 * lets long texts scroll on a short one.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flexGrow: 1, paddingHorizontal: H(24), paddingBottom: V(32) },
  // From the top, so that sign and title stay where they are when the bank has answered.
  middle: { flexGrow: 1, alignItems: 'center', paddingTop: V(150), paddingBottom: V(24) },
  animation: { width: H(120), height: H(120), marginBottom: V(24) },
  title: { textAlign: 'center' },
  text: {
    maxWidth: 320,
    marginTop: V(8),
    color: Colors.grey80,
    fontSize: H(14),
    lineHeight: H(21),
    textAlign: 'center',
  },
  hint: { marginTop: V(28), color: Colors.grey100 },
  foot: { alignItems: 'center', gap: V(8) },
  redirect: { color: Colors.grey80, fontSize: H(14) },
  seconds: { color: Colors.grey100, fontFamily: Fonts.montserratBold, fontSize: H(14) },
  stay: { color: Colors.grey80, fontSize: H(12), letterSpacing: 0.4, textAlign: 'center' },
})

/**
 * Created at import, so it has to stand below styles, which it reads, and above OUTCOMES, which
 * contains it.
 */
const stay = <Text style={styles.stay}>DO NOT CLOSE OR REFRESH THIS PAGE</Text>

type Outcome = { animation: object; title: string; text: string; hint?: string; foot?: ReactNode }

/**
 * The "3 secs." of a failure is a fixed text and no countdown. It has to agree with
 * REDIRECT_AFTER_MS in confirmPayment.
 */
const OUTCOMES: Record<'loading' | 'success' | 'failed', Outcome> = {
  loading: {
    animation: waitingAnimation,
    title: 'Confirming payment with your bank',
    text: 'Please wait...',
    foot: stay,
  },
  success: {
    animation: successAnimation,
    title: 'Payment Successful',
    text: 'You will now be redirected to the order tracking screen...',
  },
  failed: {
    animation: failureAnimation,
    title: 'Payment Failed',
    text: 'In case any amount has been deducted from your account, it will be credited back to your account within 5-7 working days.',
    hint: 'You can still complete your payment on the next screen',
    foot: (
      <>
        <Text style={styles.redirect}>
          Redirecting in <Text style={styles.seconds}>3 secs.</Text>
        </Text>
        {stay}
      </>
    ),
  },
}
