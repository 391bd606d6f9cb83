import type { StyleProp, ViewStyle } from 'react-native'

/**
 * Five orange dots for a page. For a button there are three, orange or white, with a rim that makes them visible on
 * either colour.
 */
export type DotsLook = 'page' | 'orange' | 'white'

export type LoadingDotsProps = {
  look?: DotsLook
  /** May be switched off while the dots move. They then finish their cycle, and the animation ends. */
  loop?: boolean
  style?: StyleProp<ViewStyle>
  onFinish?: () => void
  onFailure?: () => void
}
