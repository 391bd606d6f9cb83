/*
 * Draws a pressable row that holds a picture, a text or both. The picture is either a ready node
 * or an image built from `source`; the text sits in a box of its own, and `textPrefix` decides
 * which of them comes first. What the row doesn't use itself goes on to `BasePressable`, which
 * takes the press.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { BaseImage, type BaseImageProps } from '@/ui/basics/BaseImage'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type IconProps = Omit<BasePressableProps, 'children' | 'hitSlop'> &
  Pick<BaseImageProps, 'resizeMode'> & {
    icon?: ReactNode
    /** Shown when there is no `icon`. */
    source?: BaseImageProps['source']
    iconText?: string
    /** Puts the text before the picture. */
    textPrefix?: boolean
    /** The text is cut after so many lines. */
    numberOfLines?: number
    iconStyles?: BaseImageProps['customStyle']
    iconContainerStyles?: StyleProp<ViewStyle>
    iconTextContainerStyle?: StyleProp<ViewStyle>
    iconTextStyle?: StyleProp<TextStyle>
  }

/** A picture that customers can press, with or without a text beside it. For a picture alone use `Sign`. */
export function Icon(props: IconProps) {
  const { icon, source, iconText, textPrefix, resizeMode, iconStyles, ...rest } = props
  const { iconContainerStyles, iconTextContainerStyle, iconTextStyle, numberOfLines, ...others } = rest
  // `customStyle` also stays in `others`, which is spread after the row's own style. So a caller
  // who sets it styles the row and the picture alike, and it replaces `iconContainerStyles` and
  // `iconStyles`.
  const ownStyle = others.customStyle as BaseImageProps['customStyle']
  // Only a fallback: a null or undefined `icon` lets it through. Without a `source` nothing is
  // drawn here.
  const image = source && (
    <BaseImage
      source={source}
      resizeMode={resizeMode}
      customStyle={ownStyle ?? [styles.componentIconStyles, iconStyles]}
    />
  )
  // `Boolean` turns an empty text into false, which draws nothing. The bare string would end up
  // directly inside a view, where React Native accepts no text.
  const label = Boolean(iconText) && (
    <View style={[styles.componentIconTextContainerStyle, iconTextContainerStyle]}>
      <Text numberOfLines={numberOfLines} style={[styles.componentIconTextStyle, iconTextStyle]}>
        {iconText}
      </Text>
    </View>
  )
  return (
    <BasePressable
      customStyle={[styles.componentIconContainerStyles, iconContainerStyles]}
      {...others}
      hitSlop={5}
    >
      {textPrefix && label}
      {icon ?? image}
      {!textPrefix && label}
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  componentIconContainerStyles: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  componentIconStyles: { alignItems: 'center', justifyContent: 'center' },
  componentIconTextContainerStyle: { alignItems: 'center', justifyContent: 'center' },
  componentIconTextStyle: {
    color: Colors.green100,
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(14),
    lineHeight: V(18),
    letterSpacing: 0,
    fontStyle: 'normal',
    textAlign: 'center',
  },
})
