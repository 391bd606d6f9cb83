/*
 * Draws a row of bars and measures the time of the current step. Each bar runs the same effect:
 * bars before the current step are full, later ones are empty, and the active one fills while a
 * timer of the same length runs. When the timer ends, the active bar reports the step after its
 * own. After the last of four steps that is 4, one past the last index, so the caller has to
 * handle it.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { Colors } from '@/ui/kit/colors'

/**
 * Both the track and the filling are measured by this: at a progress of 0.5 the filling is 16
 * wide.
 */
const TRACK_WIDTH = 32

type StepIndicatorProps = {
  currentStep: number
  totalSteps: number
  /** Called with the next step when the time of the current one is over. */
  onChange: (step: number) => void
  /** Milliseconds per step. */
  delay?: number
}

/** A bar for each step. The current step's bar fills while its time passes. */
export const StepIndicator = ({ currentStep, totalSteps, onChange, delay = 2_000 }: StepIndicatorProps) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: totalSteps }, (_, step) => (
      <ProgressIndicator
        key={step}
        isActive={step === currentStep}
        isCompleted={step < currentStep}
        currentStep={currentStep}
        onCompleted={() => onChange(step + 1)}
        delay={delay}
      />
    ))}
  </View>
)

type ProgressIndicatorProps = {
  isActive: boolean
  isCompleted: boolean
  /** When this changes, the time starts again. */
  currentStep: number
  onCompleted: () => void
  delay: number
}

export function ProgressIndicator(props: ProgressIndicatorProps) {
  const { isActive, isCompleted, currentStep, delay } = props
  const progress = useSharedValue(isCompleted ? 1 : 0)
  // `StepIndicator` passes a new function on each render. As an effect event it is always the
  // newest one, yet it doesn't restart the timer as a dependency would.
  const complete = useEffectEvent(props.onCompleted)

  useEffect(() => {
    // Stops a filling that is under way, so that a bar left early jumps to full or empty.
    cancelAnimation(progress)
    progress.set(isCompleted ? 1 : 0)
    if (!isActive) return
    progress.set(withTiming(1, { duration: delay, easing: Easing.linear }))
    const timer = setTimeout(() => complete(), delay)
    // Without this, a step left by an arrow would still report its end later.
    return () => clearTimeout(timer)
  }, [isActive, isCompleted, currentStep, delay, progress])

  const filling = useAnimatedStyle(() => ({ width: TRACK_WIDTH * progress.get() }))
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, filling]} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
  track: {
    width: TRACK_WIDTH,
    height: 2,
    borderRadius: 1,
    backgroundColor: Colors.grey10,
    overflow: 'hidden',
  },
  fill: { height: 2, backgroundColor: Colors.grey80 },
})
