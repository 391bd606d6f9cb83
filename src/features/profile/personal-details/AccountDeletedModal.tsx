/*
 * Draws the card that tells of a deleted account, with an animation above the texts. It holds no
 * state and has no button, so whoever shows it must also take it away.
 */
import { StyleSheet, View } from 'react-native'
import { accountDeletedAnimation } from '@/features/profile/personal-details/pictures/accountDeletedAnimation'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { Colors } from '@/ui/kit/colors'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/** Confirms the deletion. The logout closes it. */
export const AccountDeletedModal = () => (
  <View role="status" style={styles.card}>
    <AnimationPlayer document={accountDeletedAnimation} style={styles.animation} />
    <Heading>Account Deleted</Heading>
    <Text style={styles.text}>Thank you for using Velzin Labs!</Text>
    <Text style={styles.text}>We look forward to serving you again</Text>
    <Text style={styles.next}>Redirecting you to login screen …</Text>
  </View>
)

/**
 * The card takes 90% of the width it is given, up to 400: 360 gives 324, and 500 gives 400 instead
 * of 450.
 */
const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 400,
    alignItems: 'center',
    gap: 6,
    padding: 24,
    borderRadius: 20,
    backgroundColor: Colors.white,
  },
  animation: { width: 120, height: 120 },
  text: { textAlign: 'center' },
  next: { marginTop: 12, color: Colors.slate, fontSize: 11 },
})
