import type { StyleProp, ViewStyle } from 'react-native'

/** Plays a Lottie document. It starts when drawn. */
export type AnimationPlayerProps = {
  document: object
  /** May be switched off while playing: the cycle under way then ends the animation. */
  loop?: boolean
  speed?: number
  style?: StyleProp<ViewStyle>
  onFinish?: () => void
  onFailure?: () => void
}
