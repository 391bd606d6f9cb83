import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { AnimationPlayerProps } from './animationPlayer.types'

/** A browser fetches its player at the first need, and an animation's box is empty until then. */
export const loadAnimationPlayer = async () => (await import('lottie-web/build/player/lottie_light')).default

export function AnimationPlayer(props: AnimationPlayerProps) {
  const { document, loop = false, speed = 1, style } = props
  const box = useRef<View>(null)
  const animation = useRef<AnimationItem>(undefined)
  const latest = useRef(props)

  useEffect(() => {
    latest.current = props
    if (!animation.current) return
    animation.current.loop = loop
    animation.current.setSpeed(speed)
  })

  useEffect(() => {
    let isDrawn = true
    const start = (player: Awaited<ReturnType<typeof loadAnimationPlayer>>) => {
      if (!isDrawn) return
      const playing = player.loadAnimation({
        container: box.current as unknown as Element,
        animationData: document,
        loop: latest.current.loop ?? false,
      })
      playing.setSpeed(latest.current.speed ?? 1)
      playing.addEventListener('complete', () => latest.current.onFinish?.())
      playing.addEventListener('data_failed', () => latest.current.onFailure?.())
      animation.current = playing
    }
    loadAnimationPlayer()
      .then(start)
      .catch(() => isDrawn && latest.current.onFailure?.())
    return () => {
      isDrawn = false
      animation.current?.destroy()
      animation.current = undefined
    }
  }, [document])

  return <View ref={box} style={style} />
}
