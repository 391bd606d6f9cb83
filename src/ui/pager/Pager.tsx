import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState, type ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  Easing,
  useAnimatedReaction,
  useReducedMotion,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated'
import { Carousel, type CarouselPanGesture, type CarouselRef } from 'react-native-reanimated-carousel'
import { scheduleOnRN } from 'react-native-worklets'
import { pagerHabits } from '@/platform/views/pagerHabits'

const MOVE = { type: 'timing', duration: 1_000, easing: Easing.bezier(0.25, 1, 0.5, 1) } as const

/** Until the finger has gone this far sideways, the page may take it for scrolling. */
const DRAG_THRESHOLD = 10

/** The slide in front and two on either side. Further ones are drawn as the customer gets there. */
const DRAWN_AHEAD = 3

type PagerProps = {
  /** Each fills the pager. They are elements, so that moving redraws none of them. */
  slides: ReactElement[]
  width: number
  height: number
  /** Is written: k while slide k is in front, a fraction on the way. In a loop it stays below the number of slides. */
  progress?: SharedValue<number>
  /** Neighbours come this much closer, and nothing is cut off at the pager's edge. */
  parallaxOffset?: number
  loop?: boolean
  /** Moves on by itself while its screen is in front. */
  autoplay?: boolean
  /** Milliseconds. */
  autoplayInterval?: number
  /** What a screen reader calls the pager. */
  label?: string
}

/** Slides side by side, for finger, mouse, keyboard and screen reader. A new `key` starts it at the first again. */
export function Pager(props: PagerProps) {
  const { slides, width, height, progress, parallaxOffset = 0, loop = false, label } = props
  const carousel = useRef<CarouselRef>(null)
  const count = slides.length
  const moved = useSharedValue(0)
  const [settledAt, setSettledAt] = useState(0)
  const isInFront = useIsFocused()
  const prefersStillness = useReducedMotion()

  useAnimatedReaction(
    () => moved.get(),
    // Rounded, since a width with a fraction would leave a resting pager a hair beside its slide.
    turns => progress?.set(count > 0 ? (((Math.round(turns * 1e4) / 1e4) % count) + count) % count : 0),
  )

  const placeSlide = (distance: number) => {
    'worklet'
    return { transform: [{ translateX: distance * (width - parallaxOffset) }] }
  }
  const overflow = parallaxOffset > 0 ? 'visible' : 'hidden'
  return (
    <View style={[pagerHabits.style, { width, height }]}>
      {count > 1 && (
        <Position
          label={label || 'Slides'}
          at={Math.min(settledAt, count - 1)}
          count={count}
          onStep={by => (by > 0 ? carousel.current?.next() : carousel.current?.prev())}
        />
      )}
      <Carousel
        ref={carousel}
        data={slides}
        renderItem={({ item, relativeProgress }) => <Slide distance={relativeProgress}>{item}</Slide>}
        renderWindowSize={loop ? undefined : DRAWN_AHEAD}
        style={{ width, height, overflow }}
        contentContainerStyle={{ overflow }}
        itemAnimation={placeSlide}
        animation={MOVE}
        loop={loop}
        autoplay={Boolean(props.autoplay) && isInFront && !prefersStillness}
        autoplayInterval={Math.max(0, props.autoplayInterval ?? 0)}
        progress={moved}
        onSnapToItem={setSettledAt}
        onConfigurePanGesture={configureDrag}
      />
    </View>
  )
}

const { dragEnded } = pagerHabits

function configureDrag(drag: CarouselPanGesture) {
  drag.config.touchAction = 'pan-y'
  drag.activeOffsetX([-DRAG_THRESHOLD, DRAG_THRESHOLD]).onEnd(() => {
    'worklet'
    scheduleOnRN(dragEnded)
  })
}

function Slide({ distance, children }: { distance: SharedValue<number>; children: ReactElement }) {
  const view = useRef<View>(null)
  const [isInFront, setInFront] = useState(false)
  useAnimatedReaction(
    () => Math.abs(distance.get()) < 0.5,
    (is, was) => {
      if (is !== was) scheduleOnRN(setInFront, is)
    },
  )
  useEffect(() => {
    if (view.current) pagerHabits.setTabStops(view.current, isInFront)
  }, [isInFront, children])
  return (
    <View ref={view} style={styles.slide}>
      {children}
    </View>
  )
}

type PositionProps = { label: string; at: number; count: number; onStep(by: 1 | -1): void }

/** Screen readers see only the slide in front. With this, which lies unseen behind it, they get to the others. */
function Position({ label, at, count, onStep }: PositionProps) {
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={at + 1}
      aria-valuetext={`${at + 1} of ${count}`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1)}
      {...pagerHabits.arrowKeys(onStep)}
      style={StyleSheet.absoluteFill}
    />
  )
}

const styles = StyleSheet.create({ slide: { flex: 1, pointerEvents: 'box-none' } })
