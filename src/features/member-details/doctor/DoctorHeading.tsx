/*
 * Renders a given title above a fixed line about sharing the report with the doctor; inside a row,
 * flexShrink lets the block give up width, so that long text wraps beside its neighbours.
 */
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

export const DoctorHeading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <Heading style={styles.title}>{title}</Heading>
    <Text style={styles.promise}>We’ll add your doctor’s name to the report and share it directly</Text>
  </View>
)

const styles = StyleSheet.create({
  heading: { flexShrink: 1, gap: H(2) },
  title: { fontSize: H(16), lineHeight: H(22) },
  promise: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(17) },
})
