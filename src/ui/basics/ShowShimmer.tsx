/*
 * Puts a shimmer in the place of its children while `visible` is true. The children are unmounted
 * meanwhile, so they lose their state.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Shimmer } from '@/ui/basics/Shimmer'

type ShowShimmerProps = {
  visible: boolean
  containerStyles?: StyleProp<ViewStyle>
  shimmerStyles: StyleProp<ViewStyle>
  children?: ReactNode
}

export function ShowShimmer({ visible, containerStyles, shimmerStyles, children }: ShowShimmerProps) {
  if (!visible) return children
  return (
    <View style={containerStyles}>
      <Shimmer style={shimmerStyles} />
    </View>
  )
}
