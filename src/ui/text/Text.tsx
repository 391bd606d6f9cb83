import type { ComponentProps } from 'react'
import { Text as PlatformText, type StyleProp, type TextStyle } from 'react-native'
import { pressingProps } from '@/platform/device/input/pressing'
import { composeTextStyle } from '@/ui/text/textStyle'
import { useUserTextSize } from '@/ui/text/userTextSize'
import { withThinBars } from '@/ui/text/withThinBars'

export type TextProps = ComponentProps<typeof PlatformText> & { customStyle?: StyleProp<TextStyle> }

/** Every text of the app. A title is a `Heading`. */
export function Text({ style, customStyle, children, ...others }: TextProps) {
  const composed = useUserTextSize(composeTextStyle(style, customStyle), others.maxFontSizeMultiplier)
  // The keyboard reaches only texts with a role.
  const asLink = others.onPress && { accessibilityRole: 'link' as const, ...pressingProps({}) }
  // `push-out` leaves no word alone on the last line.
  return (
    <PlatformText lineBreakStrategyIOS="push-out" {...asLink} {...others} style={composed}>
      {withThinBars(children, composed)}
    </PlatformText>
  )
}
