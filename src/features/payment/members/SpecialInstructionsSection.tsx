/*
 * Shows the customer's notes as plain text in a card of their own, under a title that screen
 * readers announce as a header.
 */
import { StyleSheet } from 'react-native'
import { Card } from '@/features/payment/Card'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The customer's notes from member details. */
export function SpecialInstructionsSection({ specialInstructionText }: { specialInstructionText?: string }) {
  // Missing or empty notes leave no card behind, so the caller needn't check the text first.
  if (!specialInstructionText) return null
  return (
    <Card cartStyle={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Special instructions
      </Text>
      <Text style={styles.text}>{specialInstructionText}</Text>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: H(4), padding: H(16) },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  text: { fontFamily: Fonts.manropeMedium, fontSize: H(13), lineHeight: H(19), color: Colors.slate },
})
