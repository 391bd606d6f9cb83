import type { ReactNode } from 'react'
import type { Animated, StyleProp, ViewStyle } from 'react-native'

/** A box that moves or fades in step with a list, without being drawn again. Outside the distance it stands still. */
export type ScrollFollowerProps = {
  /** The list's offset. */
  scrollY: Animated.Value
  /** The offset at which the movement is complete. */
  distance: number
  /** How far down it has moved by then; below 0 is up. */
  shift?: number
  /** It has faded away by then. */
  fades?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
