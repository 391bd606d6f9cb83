import type { View } from 'react-native'

/** Tells by how much a turn of the wheel over the view enlarges, and where in the view. Gives back the way to stop. */
export type OnWheelZoom = (
  view: View,
  listener: (factor: number, at: { x: number; y: number }) => void,
) => () => void
