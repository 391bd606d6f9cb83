/*
 * Renders a section's title in capitals with the number of its parameters behind it, and exports
 * the wording of that number for use elsewhere.
 */
import { StyleSheet } from 'react-native'
import { pluralize } from '@/core/text'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** "KIDNEY PROFILE (5 Parameters)". While the header is pinned, it covers the cards that pass under it. */
export const SectionHeader = ({ title, dataLength }: { title: string; dataLength: number }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {`${title.toUpperCase()} `}
    <Text style={styles.count}>{`(${parameters(dataLength)})`}</Text>
  </Text>
)

/**
 * Returns the number and its noun, such as "5 Parameters" for 5.
 */
export const parameters = (count: number): string => `${count} ${pluralize('Parameter', count)}`

/**
 * With one line of text at normal size the header is 12 + 18 + 10 = 40 high. `PINNED_HEADER` in
 * `SectionRows` holds the same 40, so change them together.
 */
const styles = StyleSheet.create({
  title: {
    paddingTop: 12,
    paddingBottom: 10,
    paddingHorizontal: 20,
    backgroundColor: Colors.grey05,
    fontFamily: Fonts.manropeBold,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 1,
    color: Colors.grey100,
  },
  count: { fontFamily: Fonts.manropeMedium, color: Colors.grey80 },
})
