import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'
import { NewBadge } from '@/app/tabs/pictures/NewBadge'
import { system } from '@/platform/device/system'
import { nativeDriver } from '@/platform/views/nativeDriver'

const [HIGH, SETTLED] = system.os === 'ios' ? [-42, -28] : [-52, -30]
const START = { offset: 10, order: 0, opacity: 1 }

/** The word "new": rises out of the icon, comes in front of it, settles, waits and sinks back while it fades. */
export function FloatingBatch() {
  const [offset] = useState(() => new Animated.Value(START.offset))
  const [order] = useState(() => new Animated.Value(START.order))
  const [opacity] = useState(() => new Animated.Value(START.opacity))

  useEffect(() => {
    const cycle = Animated.loop(
      Animated.sequence([
        Animated.parallel([
          move(offset, HIGH, 1_000),
          move(opacity, 1, 1_000),
          // Phones can't change the stacking beside the script.
          Animated.timing(order, { toValue: 1, delay: 1_000, duration: 1_000, useNativeDriver: false }),
        ]),
        move(offset, SETTLED, 500),
        Animated.parallel([move(offset, -10, 500, 1_500), move(opacity, 0, 500, 1_500)]),
      ]),
    )
    cycle.start()
    return () => cycle.stop()
  }, [offset, order, opacity])

  return (
    <Animated.View pointerEvents="none" style={[styles.place, { zIndex: order }]}>
      <Animated.View style={{ opacity, transform: [{ translateY: offset }] }}>
        <NewBadge width={22} height={12} />
      </Animated.View>
    </Animated.View>
  )
}

const move = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, easing: Easing.inOut(Easing.ease), ...nativeDriver })

const styles = StyleSheet.create({ place: { position: 'absolute', alignSelf: 'center' } })
