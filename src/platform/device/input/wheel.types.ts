import type { View } from 'react-native'

/**
 * Tells by how much a turn of the wheel over the view enlarges, and where in the view. Gives back the way to stop. While
 * `isWheelFree` says so, only a wheel with Ctrl, and so a pinch on a touchpad, enlarges: the other scrolls what lies
 * around.
 */
export type OnWheelZoom = (
  view: View,
  listener: (factor: number, at: { x: number; y: number }) => void,
  isWheelFree: () => boolean,
) => () => void
