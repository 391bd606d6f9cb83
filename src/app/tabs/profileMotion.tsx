/*
 * Runs two endless animations around their children: a linear turn, and a rise that settles, waits
 * and fades. The animated values live in state, so a new render doesn't reset them. An effect
 * starts each loop, and its cleanup stops it on unmount or when its inputs change.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { TURN_MS, type RisingProps, type TurningProps } from '@/app/tabs/profileMotion.types'

export function Turning({ isTurning, style, children }: TurningProps) {
  const [turns] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isTurning) return
    const round = { toValue: 1, duration: TURN_MS, easing: Easing.linear, useNativeDriver: true }
    const turning = Animated.loop(Animated.timing(turns, round))
    turning.start()
    return () => turning.stop()
  }, [isTurning, turns])
  // The loop jumps from 1 back to 0 unseen, because 360° and 0° look the same.
  const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return <Animated.View style={[style, { transform: [{ rotate }] }]}>{children}</Animated.View>
}

export function Rising({ offsets: { start, high, settled, end }, style, children }: RisingProps) {
  const [offset] = useState(() => new Animated.Value(start))
  const [order] = useState(() => new Animated.Value(0))
  const [opacity] = useState(() => new Animated.Value(1))

  // One round takes 4.5 s: 2 s until `order` changes, 0.5 s to settle, 1.5 s of waiting and 0.5 s
  // of sinking. The web variant's keyframes use the same times.
  useEffect(() => {
    const cycle = Animated.loop(
      Animated.sequence([
        Animated.parallel([
          move(offset, high, 1_000),
          move(opacity, 1, 1_000),
          // `zIndex` can't be animated natively. With a duration of 0 it is drawn only once.
          Animated.timing(order, { toValue: 1, delay: 2_000, duration: 0, useNativeDriver: false }),
        ]),
        move(offset, settled, 500),
        Animated.parallel([move(offset, end, 500, 1_500), move(opacity, 0, 500, 1_500)]),
      ]),
    )
    cycle.start()
    return () => cycle.stop()
  }, [offset, order, opacity, high, settled, end])

  // Two views, since `order` is driven by the script and must not share a view with natively
  // driven values.
  return (
    <Animated.View pointerEvents="none" style={[style, { zIndex: order }]}>
      <Animated.View style={{ opacity, transform: [{ translateY: offset }] }}>{children}</Animated.View>
    </Animated.View>
  )
}

const move = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, {
    toValue,
    duration,
    delay,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: true,
  })
