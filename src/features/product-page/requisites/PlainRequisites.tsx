/*
 * Draws a heading and a dotted line for each requisite on a white ground, with sizes and fonts of
 * its own rather than the shared block styles.
 */
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ms, mvs } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type PlainRequisitesProps = { requisiteInfo?: string[]; isVisible?: boolean }

/** The requisites of the fixed layout: a line for each, behind a dot. */
export function PlainRequisites({ requisiteInfo = [], isVisible = false }: PlainRequisitesProps) {
  // `isVisible` alone decides: with an empty list the heading would still be drawn.
  if (!isVisible) return null
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.heading}>
        Requisites
      </Text>
      {requisiteInfo.map((text, index) => (
        <View key={`${text}-${index + 1}`} style={styles.line}>
          <View style={styles.dot} />
          <Text style={styles.text}>{text.trim()}</Text>
        </View>
      ))}
    </View>
  )
}

/**
 * With a line height of 20 and a dot of 5, centring on the first line needs (20 - 5) / 2 = 7.5,
 * here 8. `flex: 1` gives the text the width left beside the dot, so long entries wrap.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: ms(20), paddingVertical: mvs(16), gap: 8, backgroundColor: Colors.white },
  heading: { color: Colors.grey140, fontFamily: Fonts.montserratBold, fontSize: 16, lineHeight: 22 },
  line: { flexDirection: 'row', gap: 10 },
  dot: { width: 5, height: 5, marginTop: 8, borderRadius: 3, backgroundColor: Colors.black },
  text: { flex: 1, fontFamily: Fonts.montserratMedium, fontSize: 13, lineHeight: 20 },
})
