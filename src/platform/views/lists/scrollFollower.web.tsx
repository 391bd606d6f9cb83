import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { ScrollFollowerProps } from './scrollFollower.types'

/** Writes to the page itself, since in a browser an animated view is drawn again for each new value. */
export function ScrollFollower({
  scrollY,
  distance,
  shift = 0,
  fades,
  style,
  children,
}: ScrollFollowerProps) {
  const view = useRef<View>(null)

  useLayoutEffect(() => {
    const box = view.current as unknown as HTMLElement
    const follow = (offset: number) => {
      const progress = Math.min(Math.max(offset / distance, 0), 1)
      box.style.setProperty('transform', `translateY(${progress * shift}px)`)
      box.style.setProperty('opacity', String(fades ? 1 - progress : 1))
    }
    box.style.setProperty('will-change', 'transform, opacity')
    // Only this call gives the present value. It stops nothing, since the list alone moves the box.
    scrollY.stopAnimation(follow)
    const listener = scrollY.addListener(({ value }) => follow(value))
    return () => scrollY.removeListener(listener)
  }, [scrollY, distance, shift, fades])

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  )
}
