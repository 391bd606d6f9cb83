import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ms } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

export const DoctorHeading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <Heading style={styles.title}>{title}</Heading>
    <Text style={styles.promise}>We’ll add your doctor’s name to the report and share it directly</Text>
  </View>
)

const styles = StyleSheet.create({
  heading: { flexShrink: 1, gap: ms(2) },
  title: { fontSize: ms(16), lineHeight: ms(22) },
  promise: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: ms(12), lineHeight: ms(17) },
})
