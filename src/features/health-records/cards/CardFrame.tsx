/*
 * A plain white card with a bold title above whatever content it's given; without children only
 * the title shows.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type CardFrameProps = { title: string; children?: ReactNode }

export const CardFrame = ({ title, children }: CardFrameProps) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: Colors.white },
  title: { fontFamily: Fonts.manropeBold, fontSize: 14 },
})
