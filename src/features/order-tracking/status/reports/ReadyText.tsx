/*
 * Sets a short string in the bold green type that the accordions, test rows and package dialog
 * share for good news.
 */
import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export const ReadyText = ({ children }: { children: string }) => <Text style={styles.text}>{children}</Text>

const styles = StyleSheet.create({
  text: { fontFamily: Fonts.manropeBold, fontSize: H(12), lineHeight: H(18), color: Colors.green140 },
})
