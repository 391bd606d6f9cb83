import type { View } from 'react-native'

/**
 * Calls back when the wheel turns over the view, with the enlargement and the point. Returns the function that stops
 * it. If `isWheelFree` says so, only a wheel with Ctrl enlarges, which is also a pinch on a touchpad. A wheel without
 * Ctrl then scrolls the page around.
 */
export type OnWheelZoom = (
  view: View,
  listener: (factor: number, at: { x: number; y: number }) => void,
  isWheelFree: () => boolean,
) => () => void
