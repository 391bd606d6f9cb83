import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { network } from '@/platform/device/network'
import type { AnimationPlayerProps } from './animationPlayer.types'

/**
 * A browser fetches its player at the first need, and an animation's box is empty until then. It paints: each step of
 * a drawing made of elements would have the browser go over the whole page.
 */
export const loadAnimationPlayer = async () =>
  (await import('lottie-web/build/player/lottie_light_canvas')).default

type Player = Awaited<ReturnType<typeof loadAnimationPlayer>>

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
    // The cycle under way ends out of sight, too.
    if (!loop) animation.current?.play()
  }, [loop])

  useEffect(() => {
    let sight: IntersectionObserver | undefined
    let isDrawn = true
    const element = box.current as unknown as Element

    function play(player: Player) {
      const playing = player.loadAnimation({
        container: element,
        renderer: 'canvas',
        animationData: document,
        loop: latest.current.loop ?? false,
      })
      playing.setSpeed(latest.current.speed ?? 1)
      playing.addEventListener('complete', () => latest.current.onFinish?.())
      playing.addEventListener('data_failed', () => latest.current.onFailure?.())
      return playing
    }

    function watch(player: Player) {
      if (!isDrawn) return
      sight = new IntersectionObserver(([entry]) => {
        const isInSight = entry!.isIntersecting
        // Not before: the player takes the size only once, and what is hidden has none.
        if (isInSight) animation.current ??= play(player)
        // Somebody may wait for the end of one that doesn't repeat.
        if (latest.current.loop) animation.current?.[isInSight ? 'play' : 'pause']()
      })
      sight.observe(element)
    }

    let stopWaiting = () => {}
    function start() {
      stopWaiting()
      loadAnimationPlayer()
        .then(watch)
        .catch(() => {
          if (!isDrawn) return
          latest.current.onFailure?.()
          stopWaiting = network.onChange(isConnected => isConnected && start())
        })
    }
    start()
    return () => {
      isDrawn = false
      stopWaiting()
      sight?.disconnect()
      animation.current?.destroy()
      animation.current = undefined
    }
  }, [document])

  return <View ref={box} style={style} />
}
