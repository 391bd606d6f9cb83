import LottieView, { type AnimationObject } from 'lottie-react-native'
import type { AnimationPlayerProps } from './animationPlayer.types'

/** A phone has its player from the start. */
export const loadAnimationPlayer = async (): Promise<unknown> => undefined

export function AnimationPlayer(props: AnimationPlayerProps) {
  const { document, loop = false, speed = 1, style, onFinish, onFailure } = props
  return (
    <LottieView
      source={document as AnimationObject}
      autoPlay
      loop={loop}
      speed={speed}
      style={style}
      onAnimationFinish={isCancelled => !isCancelled && onFinish?.()}
      onAnimationFailure={() => onFailure?.()}
    />
  )
}
