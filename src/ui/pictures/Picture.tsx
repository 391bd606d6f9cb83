/*
 * Shows a picture from either kind of source, and nothing if there is none.
 */
import { isValidElement, type ReactElement } from 'react'
import { View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'
import { BaseImage, type BaseImageProps } from '@/ui/basics/BaseImage'

/** An image file, or a drawing of our own. */
export type PictureSource = NonNullable<BaseImageProps['source']> | ReactElement

export function Picture({ source, style }: { source?: PictureSource; style?: StyleProp<ImageStyle> }) {
  if (!source) return null
  // The style goes to a View around the drawing, since the element itself is rendered just as it
  // was passed in.
  if (isValidElement(source)) return <View style={style as StyleProp<ViewStyle>}>{source}</View>
  return <BaseImage source={source as BaseImageProps['source']} customStyle={style} />
}
