/*
 * Draws texts as lines, each with a mark in front that the caller may choose by position.
 */
import { StyleSheet, View } from 'react-native'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * `markOf` receives the position from 0, so a numbered list has to add 1.
 */
type RemarksProps = { texts: readonly string[]; markOf?: (index: number) => string }

/** The lines of a panel, each behind a bullet or another mark. */
export const Remarks = ({ texts, markOf }: RemarksProps) => (
  <View style={styles.lines}>
    {texts.map((text, index) => (
      <View key={index} style={styles.line}>
        <Text style={styles.mark}>{markOf ? markOf(index) : '•'}</Text>
        <Text style={styles.text}>{text}</Text>
      </View>
    ))}
  </View>
)

/**
 * Mark and text share this style, line height included, which keeps the mark level with the first
 * line of a wrapped text.
 */
const small = { fontFamily: Fonts.manropeMedium, fontSize: H(13), lineHeight: H(20) }

const styles = StyleSheet.create({
  lines: { gap: H(6), marginHorizontal: 20 },
  line: { flexDirection: 'row', gap: H(4) },
  mark: small,
  text: { ...small, flex: 1 },
})
