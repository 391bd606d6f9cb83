/*
 * Stacks a step's heading and an optional smaller line below it. The distance is a `gap`, so it
 * disappears together with a subtitle that isn't given.
 */
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/** The question that a step of signing in asks. */
export const StepHeader = ({ title, subtitle }: { title: string; subtitle?: string }) => (
  <View style={styles.header}>
    <Heading>{title}</Heading>
    {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
  </View>
)

const styles = StyleSheet.create({
  header: { gap: V(6) },
  subtitle: { color: Colors.grey80, fontSize: H(13), lineHeight: H(19) },
})
