import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { orderSummaryStyles } from '@/features/payment/orderSummaryStyles'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'

type CardProps = {
  isLoading?: boolean
  /** The box that stands in while it loads. */
  shimmerStyle?: StyleProp<ViewStyle>
  cartStyle?: StyleProp<ViewStyle>
  shadowStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

export function Card({ isLoading, shimmerStyle, cartStyle, shadowStyle, children }: CardProps) {
  if (isLoading) return <Shimmer style={shimmerStyle} />
  return (
    <ShadowContainer
      distance={8}
      startColor={withOpacity(Colors.black, 0.03)}
      cornerRadius={12}
      style={[orderSummaryStyles.shadow, shadowStyle]}
    >
      <View style={[orderSummaryStyles.card, cartStyle]}>{children}</View>
    </ShadowContainer>
  )
}
