import { useState, type ReactElement } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { Easing, useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated'
import { Carousel, type CarouselPanGesture } from 'react-native-reanimated-carousel'
import { scheduleOnRN } from 'react-native-worklets'
import { BaseImage } from '@/ui/basics/BaseImage'
import { settleAfterRest } from '@/ui/pager/settleAfterRest'
import { PinchableView } from '@/ui/zoom/PinchableView'

const PAGE_CHANGE = { type: 'timing', duration: 1_000, easing: Easing.out(Easing.exp) } as const

/** Two fingers are a pinch. */
const leavePinchesAlone = (pan: CarouselPanGesture) => pan.maxPointers(1).activeOffsetX([-10, 10])

type PhotoCarouselProps = {
  images: string[]
  /** Read once. */
  startIndex: number
  /** Follows the pages as they move. */
  position: SharedValue<number>
  /** Another photo fills most of the screen. Waiting until it rests would leave the tools on the last one meanwhile. */
  onShow: (index: number) => void
  /** The neighbours come this much closer, so that they show at the edges. */
  closer?: number
  /** What a page consists of; the photo alone, unless given. */
  renderPage?: (photo: ReactElement, index: number) => ReactElement
}

export function PhotoCarousel(props: PhotoCarouselProps) {
  const { images, startIndex, position, onShow, closer = 0, renderPage = photo => photo } = props
  const { width } = useWindowDimensions()
  const [defaultIndex] = useState(startIndex)
  useAnimatedReaction(
    () => Math.round(position.get()),
    (page, pageBefore) => {
      if (pageBefore !== null && page !== pageBefore) scheduleOnRN(onShow, page)
    },
  )

  const offset = useSharedValue(-defaultIndex * width)
  const count = images.length
  function configureDrag(drag: CarouselPanGesture) {
    leavePinchesAlone(drag).onEnd(end => {
      'worklet'
      settleAfterRest(end, offset, { width, count, move: PAGE_CHANGE })
    })
  }

  return (
    <Carousel
      data={images}
      defaultIndex={defaultIndex}
      loop={false}
      itemSize={width}
      renderWindowSize={3}
      animation={PAGE_CHANGE}
      layout={{ type: 'parallax', offset: closer, scale: 1, adjacentScale: 1 }}
      progress={position}
      scrollOffsetValue={offset}
      onConfigurePanGesture={configureDrag}
      style={styles.whole}
      renderItem={({ item, index }) =>
        renderPage(
          // An edited photo has another address: with it as the key, it begins without the old one's zoom.
          <PinchableView key={item}>
            <BaseImage
              source={{ uri: item }}
              resizeMode="contain"
              keepsDetail
              accessibilityLabel={`Photo ${index + 1} of ${images.length}`}
              customStyle={styles.whole}
            />
          </PinchableView>,
          index,
        )
      }
    />
  )
}

const styles = StyleSheet.create({ whole: { flex: 1 } })
