import type { StyleProp, ViewStyle } from 'react-native'

/** Five orange dots for a page; three for a button: orange ones or white ones, rimmed to be seen on either colour. */
export type DotsLook = 'page' | 'orange' | 'white'

export type LoadingDotsProps = {
  look?: DotsLook
  /** May be switched off while the dots move: the cycle under way then ends the animation. */
  loop?: boolean
  style?: StyleProp<ViewStyle>
  onFinish?: () => void
  onFailure?: () => void
}
