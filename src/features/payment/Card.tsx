import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { orderSummaryStyles } from '@/features/payment/orderSummaryStyles'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { Shimmer } from '@/ui/basics/Shimmer'
import { useLastHeight } from '@/ui/basics/useLastHeight'
import { Colors, withOpacity } from '@/ui/kit/colors'

type CardProps = {
  isLoading?: boolean
  /** The box that stands in while it loads. Once the card has been seen, it is as high as the card. */
  shimmerStyle?: StyleProp<ViewStyle>
  cartStyle?: StyleProp<ViewStyle>
  shadowStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

export function Card({ isLoading, shimmerStyle, cartStyle, shadowStyle, children }: CardProps) {
  const [height, onLayout] = useLastHeight()
  if (isLoading)
    return <Shimmer style={[shimmerStyle, height !== undefined && { height, marginBottom: 0 }]} />
  return (
    <ShadowContainer
      onLayout={onLayout}
      distance={8}
      startColor={withOpacity(Colors.black, 0.03)}
      cornerRadius={12}
      style={[orderSummaryStyles.shadow, shadowStyle]}
    >
      <View style={[orderSummaryStyles.card, cartStyle]}>{children}</View>
    </ShadowContainer>
  )
}
