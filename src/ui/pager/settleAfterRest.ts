import { withTiming, type SharedValue, type WithTimingConfig } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/** Points a second. A finger that is slower has come to rest. */
const RESTING_SPEED = 200

type Drag = { translationX: number; velocityX: number }
type Slides = {
  width: number
  count: number
  loop?: boolean
  move: WithTimingConfig
  /** Called when the move to the nearest slide begins and ends: the library doesn't report it. */
  onSettling?: (isSettling: boolean) => void
}

/**
 * For the end of a drag. The carousel's library takes a slide back when the finger rests before it lets go, however far
 * it went. This sends its `offset` to the nearest slide instead.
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
