/*
 * Draws a heading and a dotted line for each requisite, once the parent has split the text and
 * decided that the block shows.
 */
import { StyleSheet, View } from 'react-native'
import { blockStyles } from '@/features/product-page/fixed-page/blockStyles'
import { Colors } from '@/ui/kit/colors'
import { Text } from '@/ui/text/Text'

type PlainRequisitesProps = { requisiteInfo?: string[]; isVisible?: boolean }

/** The requisites of the fixed layout: a line for each, behind a dot. */
export function PlainRequisites({ requisiteInfo = [], isVisible = false }: PlainRequisitesProps) {
  if (!isVisible) return null
  // The key joins text and position, so a repeated requisite still gets a key of its own. Trimming
  // removes the spaces that splitting at "|" leaves around an entry.
  return (
    <View style={[blockStyles.block, styles.block]}>
      <Text accessibilityRole="header" style={blockStyles.heading}>
        Requisites
      </Text>
      {requisiteInfo.map((text, index) => (
        <View key={`${text}-${index + 1}`} style={styles.line}>
          <View style={styles.dot} />
          <Text style={blockStyles.text}>{text.trim()}</Text>
        </View>
      ))}
    </View>
  )
}

/**
 * The dot's margin centres it on the first line of text: (18 - 5) / 2 is 6.5, rounded to 7. It
 * stays there when the text wraps.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  line: { flexDirection: 'row', gap: 10 },
  dot: { width: 5, height: 5, marginTop: 7, borderRadius: 3, backgroundColor: Colors.black },
})
