/*
 * Stacks a doctor's title above smaller lines and drops those that are undefined or empty, so that
 * a missing clinic leaves no blank row.
 */
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * Callers can pass missing values as they are. With [undefined, 'MG Road'] one line is left, and
 * its key is 0.
 */
export type DoctorLinesProps = { title?: string; lines?: (string | undefined)[] }

/** A doctor's name, with lines such as the clinic and its address below. */
export const DoctorLines = ({ title, lines }: DoctorLinesProps) => (
  <View style={styles.column}>
    <Text style={styles.title}>{title}</Text>
    {lines?.filter(Boolean).map((line, position) => (
      <Text key={position} style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
)

const styles = StyleSheet.create({
  column: { flex: 1, gap: H(1) },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  line: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(17) },
})
