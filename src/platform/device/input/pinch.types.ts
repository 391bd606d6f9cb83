import type { GestureStateManager, GestureTouchEvent } from 'react-native-gesture-handler'

/**
 * A worklet, called when fingers touch a view that they can pinch. It begins the pinch before a list around it can
 * scroll.
 */
export type HoldPinch = (touch: GestureTouchEvent, pinch: GestureStateManager) => void
