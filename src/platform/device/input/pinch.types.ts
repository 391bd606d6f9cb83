import type { GestureStateManager, GestureTouchEvent } from 'react-native-gesture-handler'

/** A worklet, called as fingers touch what can be pinched: begins the pinch where a list around would be quicker. */
export type HoldPinch = (touch: GestureTouchEvent, pinch: GestureStateManager) => void
