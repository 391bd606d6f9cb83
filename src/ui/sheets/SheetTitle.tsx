import { StyleSheet } from 'react-native'
import { Fonts } from '@/ui/kit/fonts'
import { Text, type TextProps } from '@/ui/text/Text'

/** For a list that brings its sheet's title; other sheets draw it by themselves. */
export const SheetTitle = ({ style, ...others }: TextProps) => (
  <Text accessibilityRole="header" {...others} style={StyleSheet.flatten([styles.title, style])} />
)

const styles = StyleSheet.create({
  title: { paddingVertical: 12, fontFamily: Fonts.manropeBold, fontSize: 16, textAlign: 'center' },
})
