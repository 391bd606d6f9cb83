import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** A view that slides sideways to each new place, in points from where it stands. */
export type SlidingProps = { to: number; style?: StyleProp<ViewStyle>; children?: ReactNode }
