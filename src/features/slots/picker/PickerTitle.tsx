/*
 * Draws a heading from a title and a sign, which the caller passes as a component and which gets
 * its size here.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type PickerTitleProps = { sign: ComponentType<{ size: number }>; title: string }

/**
 * The prop is renamed to Sign because JSX takes a lowercase tag for a built-in element.
 */
export const PickerTitle = ({ sign: Sign, title }: PickerTitleProps) => (
  <View style={styles.row}>
    <Sign size={H(22)} />
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: H(8) },
  title: { flexShrink: 1, fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(20) },
})
