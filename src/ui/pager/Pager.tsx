import { useIsFocused } from '@react-navigation/native'
import { useDeferredValue, useEffect, useRef, useState, type ReactElement } from 'react'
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
import { pagerHabits } from '@/platform/views/lists/pagerHabits'
import { settleAfterRest } from '@/ui/pager/settleAfterRest'

const MOVE = { type: 'timing', duration: 1_000, easing: Easing.bezier(0.25, 1, 0.5, 1) } as const

/** Until the finger has gone this far sideways, the page may take it for scrolling. */
const DRAG_THRESHOLD = 10

const { dragEnded, slideStyle } = pagerHabits

/** In a loop the library counts on after the last slide, and down below the first. */
function wrapped(place: number, count: number) {
  'worklet'
  return ((place % count) + count) % count
}

type PagerProps = {
  /** Each fills the pager. They are elements, so that moving redraws none of them. */
  slides: ReactElement[]
  /** The slide to begin with. If this is given, the pager also keeps its place when slides come or go. */
  startsAt?: number
  width: number
  height: number
  /**
   * The pager writes its position here: k while slide k is in front, and a fraction during a move. In a loop it stays
   * below the number of slides.
   */
  progress?: SharedValue<number>
  /** Neighbouring slides come this much closer, and may show beyond the pager's edge. */
  parallaxOffset?: number
  loop?: boolean
  /** Moves on by itself while its screen is in front. */
  autoplay?: boolean
  /** Milliseconds. */
  autoplayInterval?: number
  /** The pager's name for screen readers. */
  label?: string
}

/**
 * Slides side by side, for finger, mouse, keyboard and screen reader. Give it a new `key` to start at the first slide
 * again.
 */
export function Pager(props: PagerProps) {
  const { slides, height, progress, parallaxOffset = 0, loop = false, label } = props
  const { startsAt = 0 } = props
  // The library moves by whole points. With a fraction in the width, a slide would stop slightly beside its place.
  const width = Math.round(props.width)
  // The number of slides that are drawn to either side, with the one in front. Others follow when the customer gets
  // there. The next slide counts as being in front from halfway on, and before that another one may already come into
  // view.
  const drawnAhead = Math.ceil(width / (width - parallaxOffset) + 0.5)
  const carousel = useRef<CarouselRef>(null)
  const count = slides.length
  const moved = useSharedValue(startsAt)
  const offset = useSharedValue(-startsAt * width)
  const isInFront = useIsFocused()
  const prefersStillness = useReducedMotion()
  // The library goes on playing only after a move of its own, or if autoplay is switched on again.
  const [isSettling, setSettling] = useState(false)
  const autoplay = Boolean(props.autoplay) && isInFront && !prefersStillness && !isSettling

  useAnimatedReaction(
    () => moved.get(),
    // The division may leave a small fraction even when the pager rests, so it is rounded away.
    turns => progress?.set(count > 0 ? wrapped(Math.round(turns * 1e4) / 1e4, count) : 0),
  )

  function configureDrag(drag: CarouselPanGesture) {
    holdBackDrag(drag).onEnd(end => {
      'worklet'
      scheduleOnRN(dragEnded)
      settleAfterRest(end, offset, { width, count, loop, move: MOVE, onSettling: setSettling })
    })
  }

  const placeSlide = (distance: number) => {
    'worklet'
    return { ...slideStyle, transform: [{ translateX: distance * (width - parallaxOffset) }] }
  }
  const overflow = parallaxOffset > 0 ? 'visible' : 'hidden'
  return (
    <View style={[pagerHabits.style, { width, height }]}>
      {count > 1 && (
        <Position
          label={label || 'Slides'}
          moved={moved}
          count={count}
          onStep={by => (by > 0 ? carousel.current?.next() : carousel.current?.prev())}
        />
      )}
      <Carousel
        // If the number of slides changes, the pager starts at the first, since the old place may be gone.
        key={props.startsAt === undefined ? count : undefined}
        ref={carousel}
        defaultIndex={startsAt}
        data={slides}
        renderItem={({ item, index, relativeProgress }) => (
          <Slide isFirst={index === startsAt} distance={relativeProgress}>
            {item}
          </Slide>
        )}
        renderWindowSize={loop ? undefined : drawnAhead}
        style={{ width, height, overflow }}
        contentContainerStyle={{ overflow }}
        itemAnimation={placeSlide}
        animation={MOVE}
        loop={loop}
        autoplay={autoplay}
        autoplayInterval={Math.max(0, props.autoplayInterval ?? 0)}
        progress={moved}
        scrollOffsetValue={offset}
        onConfigurePanGesture={configureDrag}
      />
    </View>
  )
}

/** Lets the page scroll when the finger moves up or down, on phones and in a browser. */
function holdBackDrag(drag: CarouselPanGesture) {
  drag.config.touchAction = 'pan-y'
  return drag.activeOffsetX([-DRAG_THRESHOLD, DRAG_THRESHOLD])
}

type SlideProps = { isFirst: boolean; distance: SharedValue<number>; children: ReactElement }

function Slide({ isFirst, distance, children }: SlideProps) {
  // All slides but the first are drawn later, between the frames of a page that scrolls or a pager that moves.
  const isDrawn = useDeferredValue(true, isFirst)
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
  }, [isInFront, isDrawn, children])
  return (
    <View ref={view} style={styles.slide}>
      {isDrawn && children}
    </View>
  )
}

type PositionProps = { label: string; moved: SharedValue<number>; count: number; onStep(by: 1 | -1): void }

/** Screen readers see only the slide in front. This invisible view behind it lets them reach the others. */
function Position({ label, moved, count, onStep }: PositionProps) {
  const [at, setAt] = useState(0)
  useAnimatedReaction(
    () => wrapped(Math.round(moved.get()), count),
    (index, previous) => {
      if (index !== previous) scheduleOnRN(setAt, index)
    },
  )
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
