import {
  ANIMATION_SOURCE,
  ANIMATION_STATUS,
  useBottomSheetInternal,
  useGestureEventsHandlersDefault,
  type GestureEventsHandlersHookType,
} from '@gorhom/bottom-sheet'
import { useSharedValue } from 'react-native-reanimated'

/** A distance that is too short to be seen. */
const HAIR = 0.5

/**
 * The library notes a new height only when one of its own movements ends. If a finger leaves a sheet exactly at one of
 * its heights, there is no such movement. The sheet would then jump back to the last height as soon as the heights
 * change. So this starts a movement too short to be seen.
 */
export const useExactGestures: GestureEventsHandlersHookType = () => {
  const { handleOnStart: start, handleOnEnd: end, ...others } = useGestureEventsHandlersDefault()
  const { animatedPosition, animatedDetentsState, animatedAnimationState, animateToPosition } =
    useBottomSheetInternal()
  const startedAt = useSharedValue(0)
  return {
    ...others,
    handleOnStart(source, event) {
      'worklet'
      startedAt.set(animatedPosition.get())
      start(source, event)
    },
    handleOnEnd(source, event) {
      'worklet'
      const position = animatedPosition.get()
      end(source, event)
      if (position === startedAt.get() || !animatedDetentsState.get().detents?.includes(position)) return
      if (animatedAnimationState.get().status === ANIMATION_STATUS.RUNNING) return
      animatedPosition.set(position + HAIR)
      animateToPosition(position, ANIMATION_SOURCE.GESTURE)
    },
  }
}
