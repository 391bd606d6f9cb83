/*
 * Draws a labelled switch whose state belongs to the parent. A press asks the parent for the
 * opposite state, and the knob moves only when the new isOn comes back and the effect runs. A ref
 * carries the cause of the change from the press to that effect.
 */
import { useEffect, useRef, type Dispatch, type SetStateAction } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type VisualizeButtonProps = {
  isOn: boolean
  setIsOn: Dispatch<SetStateAction<boolean>>
}

/** The distance that the knob slides. */
const WAY = 14

/** Switches the built-in sample on and off. */
export function VisualizeButton({ isOn, setIsOn }: VisualizeButtonProps) {
  // Starts on the right side, so a switch that is already on doesn't slide when it first appears.
  const place = useSharedValue(isOn ? WAY : 0)
  // A ref, because noting a press shouldn't cause another render.
  const isPressed = useRef(false)
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() }] }))

  useEffect(() => {
    const side = isOn ? WAY : 0
    // After a press the knob slides. If the page switches the sample, the knob changes sides at once.
    place.set(isPressed.current ? withTiming(side) : side)
    // The note counts for one move only. Otherwise the next change by the page would slide, too.
    isPressed.current = false
  }, [isOn, place])

  function press() {
    isPressed.current = true
    // Flips the newest state instead of the one that this render saw, so two quick presses cancel
    // each other out.
    setIsOn(wasOn => !wasOn)
  }

  return (
    <View style={styles.pill}>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.label}>
        Sample Snapshot
      </Text>
      <BasePressable
        accessibilityRole="switch"
        accessibilityLabel="Sample Snapshot"
        aria-checked={isOn}
        hitSlop={12}
        onPress={press}
        customStyle={styles.track}
      >
        <Animated.View style={[styles.knob, isOn && styles.knobOn, sliding]} />
      </BasePressable>
    </View>
  )
}

/**
 * The sizes of the track and the knob determine WAY: 42 minus 3 of padding on each side minus the
 * knob's 22 leaves 14. Change them together.
 */
const styles = StyleSheet.create({
  pill: {
    width: 200,
    height: 48,
    marginBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    borderRadius: 24,
    backgroundColor: Colors.grey100,
  },
  label: { fontFamily: Fonts.manropeBold, fontSize: 13, color: Colors.white },
  track: { width: 42, height: 28, padding: 3, borderRadius: 14, backgroundColor: Colors.white },
  knob: { width: 22, height: 22, borderRadius: 11, backgroundColor: Colors.grey80 },
  knobOn: { backgroundColor: Colors.astonGreen60, boxShadow: `0 0 8px ${Colors.astonGreen40}` },
})
