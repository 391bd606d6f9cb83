import type { StyleProp, ViewStyle } from 'react-native'

/** Plays a Lottie document. It starts when drawn. */
export type AnimationPlayerProps = {
  document: object
  /** May be switched off during a cycle. The animation then ends with this cycle. */
  loop?: boolean
  speed?: number
  style?: StyleProp<ViewStyle>
  onFinish?: () => void
  onFailure?: () => void
}
