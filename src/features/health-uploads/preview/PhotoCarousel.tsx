import { useState, type ReactElement } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { Easing, useAnimatedReaction, useSharedValue, type SharedValue } from 'react-native-reanimated'
import { Carousel, type CarouselPanGesture } from 'react-native-reanimated-carousel'
import { scheduleOnRN } from 'react-native-worklets'
import { BaseImage } from '@/ui/basics/BaseImage'
import { settleAfterRest } from '@/ui/pager/settleAfterRest'
import { PinchableView } from '@/ui/zoom/PinchableView'

const PAGE_CHANGE = { type: 'timing', duration: 1_000, easing: Easing.out(Easing.exp) } as const

/** Two fingers enlarge the photo, so only one finger turns the pages. */
const leavePinchesAlone = (pan: CarouselPanGesture) => pan.maxPointers(1).activeOffsetX([-10, 10])

type PhotoCarouselProps = {
  images: string[]
  /** Only the first value counts. */
  startIndex: number
  /** Follows the pages as they move. */
  position: SharedValue<number>
  /**
   * Called as soon as another photo fills most of the screen. If this waited until the photo rests, the tools would
   * still work on the photo before.
   */
  onShow: (index: number) => void
  /** The neighbours come closer by this width, so that their edges can be seen. */
  closer?: number
  /** Draws a page around its photo. Without this function, the page is the photo alone. */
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
          // An edited photo has a new address. As the key, the address makes the photo start unenlarged.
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
