import {
  ANIMATION_SOURCE,
  ANIMATION_STATUS,
  useBottomSheetInternal,
  useGestureEventsHandlersDefault,
  type GestureEventsHandlersHookType,
} from '@gorhom/bottom-sheet'
import { useSharedValue } from 'react-native-reanimated'

/** A way too short to be seen. */
const HAIR = 0.5

/**
 * The library takes note of a new height only at the end of a movement of its own. A sheet that a finger has left
 * exactly at one of its heights would fall back to the last as soon as the heights change. So it gets a hair's breadth
 * to move.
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
