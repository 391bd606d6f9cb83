import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, Easing, type GestureResponderEvent } from 'react-native'
import { appState } from '@/platform/device/appState'
import { accessibility } from '@/platform/device/input/accessibility'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'

const TURN_MS = 2_500
const SNAP_MS = 400
const SWIPE_THRESHOLD = 1

/**
 * Slides in an endless circle. It turns by itself while somebody may be looking, and by a swipe. Places are counted on
 * from round to round. Only a slide that is out of view moves to its next place, so nothing ever jumps.
 */
export function useEndlessSlides(count: number, slideWidth: number) {
  const [settled, setSettled] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  const [isHeld, setHeld] = useState(false)
  const isSnapping = useRef(false)
  const touchedAt = useRef({ x: 0, y: 0 })
  const turnsByItself = useIsWatched() && !isHeld

  function snapTo(place: number) {
    isSnapping.current = true
    const easing = Easing.out(Easing.cubic)
    Animated.timing(position, { toValue: place, duration: SNAP_MS, easing, ...nativeDriver }).start(() => {
      isSnapping.current = false
      setSettled(place)
    })
  }

  const turnTo = useEffectEvent(snapTo)
  useEffect(() => {
    if (!turnsByItself) return
    const timer = setTimeout(() => turnTo(settled + 1), TURN_MS - SNAP_MS)
    return () => clearTimeout(timer)
  }, [turnsByItself, settled])

  const inCircle = (place: number) => ((place % count) + count) % count
  const movedBy = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    x: pageX - touchedAt.current.x,
    y: pageY - touchedAt.current.y,
  })

  function letGo(event: GestureResponderEvent) {
    setHeld(false)
    snapTo(settled - Math.sign(movedBy(event).x))
  }

  return {
    active: inCircle(settled),
    /** A slide's place, in slide widths. There is always a slide before the settled one, for a swipe back. */
    placeOf: (index: number) => settled - 1 + inCircle(index - settled + 1),
    trackPosition: position.interpolate({ inputRange: [0, 1], outputRange: [0, -slideWidth] }),
    responder: {
      onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
        touchedAt.current = { x, y }
        return false
      },
      onMoveShouldSetResponder(event: GestureResponderEvent) {
        const { x, y } = movedBy(event)
        return !isSnapping.current && Math.abs(x) > Math.max(SWIPE_THRESHOLD, Math.abs(y))
      },
      onResponderGrant: () => setHeld(true),
      onResponderMove: (event: GestureResponderEvent) =>
        position.setValue(settled - movedBy(event).x / slideWidth),
      onResponderRelease: letGo,
      onResponderTerminate: letGo,
    },
  }
}

/** Whether the app and this screen are in front, and the customer accepts moving things. */
function useIsWatched(): boolean {
  const isFocused = useIsFocused()
  const [isAppActive, setAppActive] = useState(() => appState.current() === 'active')
  const [mayMove, setMayMove] = useState(false)
  useEffect(() => appState.onChange(state => setAppActive(state === 'active')), [])
  useEffect(() => {
    void accessibility.prefersReducedMotion().then(isReduced => setMayMove(!isReduced))
  }, [])
  return isFocused && isAppActive && mayMove
}
