import type { StyleProp, ViewStyle } from 'react-native'

/** Five orange dots for a page; three for a button, orange on white or white on orange. */
export type DotsLook = 'page' | 'orange' | 'white'

export type LoadingDotsProps = {
  look?: DotsLook
  /** May be switched off while the dots move: the cycle under way then ends the animation. */
  loop?: boolean
  style?: StyleProp<ViewStyle>
  onFinish?: () => void
  onFailure?: () => void
}
