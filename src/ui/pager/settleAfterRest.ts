import { withTiming, type SharedValue, type WithTimingConfig } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/** Points a second. A slower finger counts as resting. */
const RESTING_SPEED = 200

type Drag = { translationX: number; velocityX: number }
type Slides = {
  width: number
  count: number
  loop?: boolean
  move: WithTimingConfig
  /** Called when the move to the nearest slide begins, and when it ends. The library doesn't report it. */
  onSettling?: (isSettling: boolean) => void
}

/**
 * Call this at the end of a drag. If the finger rests before it is lifted, the carousel's library takes the slide back,
 * however far it went. This moves `offset` to the nearest slide instead.
 */
export function settleAfterRest(
  drag: Drag,
  offset: SharedValue<number>,
  { width, count, loop, move, onSettling }: Slides,
) {
  'worklet'
  const hasRested = drag.velocityX * drag.translationX <= 0 && Math.abs(drag.velocityX) < RESTING_SPEED
  if (!hasRested) return
  const nearest = Math.round(-offset.get() / width)
  const slide = loop ? nearest : Math.max(0, Math.min(count - 1, nearest))
  if (onSettling) scheduleOnRN(onSettling, true)
  offset.set(
    withTiming(-width * slide, move, () => {
      'worklet'
      if (onSettling) scheduleOnRN(onSettling, false)
    }),
  )
}
