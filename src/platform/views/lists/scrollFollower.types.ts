import type { ReactNode } from 'react'
import type { Animated, StyleProp, ViewStyle } from 'react-native'

/** A box that moves or fades as its list scrolls, without being drawn again. Beyond `distance` it stands still. */
export type ScrollFollowerProps = {
  /** The list's offset. */
  scrollY: Animated.Value
  /** The offset at which the movement is complete. */
  distance: number
  /** The movement down until then; below 0 it moves up. */
  shift?: number
  /** The box has faded away by then. */
  fades?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
