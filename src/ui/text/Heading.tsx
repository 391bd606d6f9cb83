import { StyleSheet } from 'react-native'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text, type TextProps } from '@/ui/text/Text'

/** Says what a page, a sheet or a step is about. */
export const Heading = ({ style, ...others }: TextProps) => (
  <Text
    accessibilityRole="header"
    textBreakStrategy="balanced"
    {...others}
    style={StyleSheet.flatten([styles.heading, style])}
  />
)

const styles = StyleSheet.create({
  heading: { fontFamily: Fonts.montserratSemiBold, fontSize: H(20), lineHeight: H(28) },
})
