import type { ReactNode } from 'react'
import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { DefaultAvatar } from '@/ui/pictures/DefaultAvatar'

type AvatarProps = {
  /** The picture's path or address. */
  source?: string | null
  /** Shown without a picture. */
  defaultImage?: ReactNode
  style?: StyleProp<ImageStyle>
}

export const Avatar = ({ source, defaultImage, style }: AvatarProps) => (
  <BaseImage
    source={{ uri: source }}
    fallback={defaultImage ?? <DefaultAvatar />}
    customStyle={[styles.round, style]}
  />
)

const styles = StyleSheet.create({
  round: { width: 40, height: 40, borderRadius: 999, backgroundColor: Colors.white },
})
