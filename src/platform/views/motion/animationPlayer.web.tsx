import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { network } from '@/platform/device/network'
import type { AnimationPlayerProps } from './animationPlayer.types'

/**
 * The browser fetches the player when it first needs it. Until then an animation's box is empty. The player paints on a
 * canvas: if a drawing were made of elements, the browser would go over the whole page at each step.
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
    // The last cycle goes on even if nobody sees it.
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
        // The player starts when the box is in sight: it reads the size only once, and a hidden box has none.
        if (isInSight) animation.current ??= play(player)
        // An animation that doesn't repeat goes on, since the app may wait for its end.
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
