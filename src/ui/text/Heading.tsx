import { StyleSheet } from 'react-native'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text, type TextProps } from '@/ui/text/Text'

/** The title of a page, a sheet or a step. */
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
