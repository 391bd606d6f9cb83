/*
 * Draws a coloured box with a text and, if given, a picture beside it; `look` picks the colours of
 * box and text together from one table.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * `look` takes its names from `LOOKS`, so a new entry there is accepted here at once.
 */
type NoticeBoxProps = { text: string; picture?: ReactNode; look: keyof typeof LOOKS }

/** A notice above a report. It says how far the company has read the report. */
export const NoticeBox = ({ text, picture, look }: NoticeBoxProps) => (
  <View style={[styles.box, LOOKS[look].box]}>
    <Text style={[styles.text, { color: LOOKS[look].ink }]}>{text}</Text>
    {picture}
  </View>
)

/**
 * Each look pairs a ground with an ink that is readable on it, so change them together.
 */
const LOOKS = {
  waiting: { box: { backgroundColor: Colors.grey120 }, ink: Colors.white },
  done: { box: { backgroundColor: Colors.astonGreen100 }, ink: Colors.white },
  failed: {
    box: { borderWidth: 1, borderColor: Colors.red100, backgroundColor: Colors.red05 },
    ink: Colors.grey100,
  },
}

/**
 * The text takes the width that the picture leaves.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: 12,
  },
  text: { flex: 1, fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
})
