import type { ComponentProps } from 'react'
import { Image, type ImageStyle, type StyleProp } from 'react-native'

export type BaseImageProps = Omit<ComponentProps<typeof Image>, 'style'> & {
  customStyle?: StyleProp<ImageStyle>
}

export function BaseImage({ customStyle, ...others }: BaseImageProps) {
  return <Image {...others} style={customStyle} />
}
