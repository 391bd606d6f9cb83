import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { SlotColors } from '@/features/slots/colors'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

type SlotsTimelineProps = {
  /** This collection lies before the open one. */
  isCurrentCollectionConfirmed: boolean
  isOpenCollection: boolean
  /** Another collection follows. */
  showTimeline: boolean
}

const FILLING_MS = 500

/** A collection's pin, and the line to the next one, which fills as the customer gets on. */
export function SlotsTimeline({
  isCurrentCollectionConfirmed,
  isOpenCollection,
  showTimeline,
}: SlotsTimelineProps) {
  const [progress] = useState(() => new Animated.Value(50))
  const percent = isCurrentCollectionConfirmed ? 100 : isOpenCollection ? 50 : 0

  useEffect(() => {
    const filling = Animated.timing(progress, {
      toValue: percent,
      duration: FILLING_MS,
      useNativeDriver: false,
    })
    filling.start()
    return () => filling.stop()
  }, [progress, percent])

  const height = progress.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] })
  return (
    <>
      {showTimeline && (
        <View style={styles.line}>
          <Animated.View testID="timeline-progress" style={[styles.filled, { height }]} />
        </View>
      )}
      <View style={[styles.pin, percent > 0 && styles.reachedPin]} />
    </>
  )
}

const styles = StyleSheet.create({
  // The line goes from the middle of this pin to the middle of the next.
  line: {
    position: 'absolute',
    left: 0,
    top: H(10),
    bottom: -H(10),
    width: H(2),
    backgroundColor: SlotColors.timelineAhead,
  },
  filled: { backgroundColor: Colors.astonGreen60 },
  pin: {
    position: 'absolute',
    left: -H(5),
    top: H(4),
    width: H(12),
    height: H(12),
    borderWidth: Math.round(H(2)),
    borderRadius: H(6),
    borderColor: SlotColors.timelineAhead,
    backgroundColor: Colors.white,
  },
  reachedPin: { borderColor: Colors.astonGreen60 },
})
