import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ActiveOrderCardItem } from '@/features/active-orders/orderItems'
import { CONTENT_WIDTH, SIDE_MARGIN } from '@/features/product-sections/sectionLayout'
import { loadAnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { H, V } from '@/ui/scale'

type ActiveOrderCardProps = { sectionTitle?: string; data?: ActiveOrderCardItem[]; loading?: boolean }

/** The orders under a title that names the one in view. */
export function ActiveOrderCard({ sectionTitle, data = [], loading = false }: ActiveOrderCardProps) {
  const [visibleIndex, setVisibleIndex] = useState(0)
  const lastIndex = Math.max(0, data.length - 1)
  const index = Math.min(visibleIndex, lastIndex)
  const requestId = data[index]?.requestId
  return (
    <View>
      {!!sectionTitle && (
        <KitText accessibilityRole="header" style={styles.title}>
          {`${sectionTitle} `}
          {!!requestId && <KitText style={styles.requestId}>{`#${requestId}`}</KitText>}
        </KitText>
      )}
      {loading ? (
        <CardPlaceholder />
      ) : (
        <OrderCards label={sectionTitle?.trim()} data={data} index={index} onSnap={setVisibleIndex} />
      )}
    </View>
  )
}

const CardPlaceholder = () => (
  <ShowShimmer visible containerStyles={styles.placeholder} shimmerStyles={styles.shimmer} />
)

/** Customers without orders need neither the pager nor the pictures. */
const OrderCards = lazyComponent(async () => {
  // Loads cards and pictures together. If the player can't be loaded, the cards still have all their words.
  const player = loadAnimationPlayer().catch(() => undefined)
  const cards = await import('@/features/active-orders/cards/OrderCards')
  await player
  return cards.OrderCards
}, CardPlaceholder)

const titleFont = { fontFamily: Fonts.manropeExtraBold, fontSize: H(14), lineHeight: H(20) }

const styles = StyleSheet.create({
  title: { ...titleFont, marginHorizontal: SIDE_MARGIN },
  requestId: { ...titleFont, color: Colors.grey80 },
  placeholder: { marginTop: V(28), alignItems: 'center' },
  shimmer: { width: CONTENT_WIDTH, height: V(150), borderRadius: H(16) },
})
