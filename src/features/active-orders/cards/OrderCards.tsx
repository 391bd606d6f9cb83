import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { CARD_FRAME } from '@/features/active-orders/cards/cardLayout'
import { OrderCard } from '@/features/active-orders/cards/OrderCard'
import type { ActiveOrderCardItem } from '@/features/active-orders/orderItems'
import { CarouselPagination } from '@/features/product-sections/carousel/CarouselPagination'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { Pager } from '@/ui/pager/Pager'
import { H, V } from '@/ui/scale'

type OrderCardsProps = {
  /** The cards' name for screen readers. */
  label?: string
  data: ActiveOrderCardItem[]
  /** The place of the card in view. */
  index: number
  /** Called when another card has come to rest in view. */
  onSnap(index: number): void
}

/** One card, or several to swipe through. */
export const OrderCards = (props: OrderCardsProps) => (
  <View style={styles.cards}>
    {props.data.length > 1 ? (
      <CardCarousel {...props} />
    ) : (
      props.data.map(item => <OrderCard key="only" item={item} />)
    )}
  </View>
)

function CardCarousel({ label, data, index, onSnap }: OrderCardsProps) {
  const [startsAt] = useState(index)
  const progress = useSharedValue(startsAt)
  useAnimatedReaction(
    () => progress.get(),
    at => {
      if (Number.isInteger(at)) scheduleOnRN(onSnap, at)
    },
  )
  return (
    <>
      <Pager
        label={label}
        slides={data.map((item, position) => (
          <OrderCard key={position} item={item} />
        ))}
        startsAt={startsAt}
        width={PAGE_WIDTH}
        height={CARD_FRAME.height}
        parallaxOffset={H(40)}
        progress={progress}
      />
      <View style={styles.position}>
        <CarouselPagination data={data} scrollX={progress} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  cards: { marginTop: V(16) },
  position: { marginTop: V(20) },
})
