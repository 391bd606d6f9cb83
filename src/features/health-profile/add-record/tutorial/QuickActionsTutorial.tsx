/*
 * Shows a card that walks through four steps, each with a picture, a title and a description.
 * `StepIndicator` measures the time and calls back when a step is over, which leads to the next
 * step or, after the last, to `onClose`. The arrows change the same `currentStep`. The caller owns
 * the visibility through `isVisible`, while `shouldRender` keeps the card mounted until it has
 * faded out.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Path, Svg } from 'react-native-svg'
import { scheduleOnRN } from 'react-native-worklets'
import {
  NotePicture,
  PrescriptionPicture,
  ReportPicture,
  SelfTestPicture,
} from '@/features/health-profile/add-record/pictures/tutorialPictures'
import { StepIndicator } from '@/features/health-profile/add-record/tutorial/StepIndicator'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft, ChevronRight } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/**
 * The order here is the order on the screen. The indicator's number of bars and the last step
 * follow from the length.
 */
const STEPS = [
  {
    title: 'Upload Any Lab Report',
    description: "We'll automatically update the trends for your key health markers",
    Picture: ReportPicture,
  },
  {
    title: 'Upload Prescription',
    description: 'Save doctor prescriptions and build a complete health history.',
    Picture: PrescriptionPicture,
  },
  {
    title: 'Log Self Test',
    description: 'Record Sugar and BP results to stay on top of your health.',
    Picture: SelfTestPicture,
  },
  {
    title: 'Write a Self Note',
    description: 'Save symptoms, doctor advice, or anything worth remembering.',
    Picture: NotePicture,
  },
] as const
/**
 * Steps count from 0, so with four entries this is 3.
 */
const LAST_STEP = STEPS.length - 1
/**
 * Without a press the four steps take 4 × 3,000 ms, so `onClose` is called after 12 seconds.
 */
const STEP_MS = 3_000
const SHOW_MS = 400
const HIDE_MS = 100
/** The card rises by this much while it appears. */
const RISE = 40

/**
 * `onClose` is a request to the caller: the card leaves when `isVisible` turns false.
 */
type QuickActionsTutorialProps = { isVisible: boolean; onClose: () => void }

/** Explains step by step what can be added. The steps change by themselves, and the card closes after the last one. */
export function QuickActionsTutorial({ isVisible, onClose }: QuickActionsTutorialProps) {
  const [currentStep, setCurrentStep] = useState(0)
  const [shouldRender, setShouldRender] = useState(isVisible)
  // Setting state while rendering makes React render again at once, before the effects run. The
  // check on `shouldRender` ends this after one round.
  if (isVisible && !shouldRender) setShouldRender(true)

  // Runs from 0 (gone) to 1 (fully there) and drives both opacity and height. At 0.5 the card is
  // half opaque and 20 below its place.
  const presence = useSharedValue(0)
  useEffect(() => {
    const leave = () => setShouldRender(false)
    presence.set(
      isVisible
        ? withTiming(1, { duration: SHOW_MS })
        : withTiming(0, { duration: HIDE_MS }, hasEnded => {
            // The callback runs on the UI thread, so the state change has to be scheduled on the
            // React Native thread. If the card is wanted again during the 100 ms of fading, the
            // new animation interrupts this one, `hasEnded` is false and the card stays mounted.
            if (hasEnded) scheduleOnRN(leave)
          }),
    )
  }, [isVisible, presence])
  const appearing = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ translateY: RISE * (1 - presence.get()) }],
  }))

  const { width } = useWindowDimensions()
  // Has to come after the last hook, because React needs the same hooks in the same order on each
  // render.
  if (!shouldRender) return null

  const { title, description, Picture } = STEPS[currentStep]!
  // Keeps the step between 0 and 3: `goTo(-1)` gives 0 and `goTo(4)` gives 3. The lookup in
  // `STEPS` relies on this, and so do the arrows, which at the ends are merely dimmed and marked
  // as disabled here.
  const goTo = (step: number) => setCurrentStep(Math.min(Math.max(step, 0), LAST_STEP))
  return (
    <Animated.View style={[styles.card, { width: width - 40 }, appearing]}>
      <View style={styles.disc}>
        <Picture />
      </View>
      <View aria-live="polite" style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
      </View>
      <StepIndicator
        currentStep={currentStep}
        totalSteps={STEPS.length}
        onChange={() => (currentStep < LAST_STEP ? goTo(currentStep + 1) : onClose())}
        delay={STEP_MS}
      />
      <BasePressable
        accessibilityLabel="Previous"
        aria-disabled={currentStep === 0}
        hitSlop={10}
        onPress={() => goTo(currentStep - 1)}
        customStyle={[styles.arrow, styles.left, currentStep === 0 && styles.noFurther]}
      >
        <ChevronLeft size={20} />
      </BasePressable>
      <BasePressable
        accessibilityLabel="Next"
        aria-disabled={currentStep === LAST_STEP}
        hitSlop={10}
        onPress={() => goTo(currentStep + 1)}
        customStyle={[styles.arrow, styles.right, currentStep === LAST_STEP && styles.noFurther]}
      >
        <ChevronRight size={20} />
      </BasePressable>
      <CloseButton onPress={onClose} style={styles.close} />
      <View style={styles.notch}>
        <Notch />
      </View>
    </Animated.View>
  )
}

/**
 * Drawn in the card's own white so that both look like one shape. It is 13 high and hangs 12.5
 * below the card, so half a unit overlaps and no gap shows between them.
 */
const Notch = () => (
  <Svg width={50} height={13} viewBox="0 0 50 13">
    <Path d="M0 0h50c-9 0-13 3-18 8.5l-3.500 3.200a5 5 0 0 1-7 0L18 8.5C13 3 9 0 0 0Z" fill={Colors.white} />
  </Svg>
)

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    // Leaves room for the notch, which points at the button below.
    marginBottom: 18,
    padding: 16,
    paddingTop: 24,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  disc: {
    width: 86,
    height: 86,
    borderRadius: 43,
    backgroundColor: Colors.white,
    boxShadow: `0px 8px 24px 0px ${withOpacity(Colors.black, 0.16)}`,
  },
  // Keeps the texts clear of the arrows at the sides.
  texts: { alignItems: 'center', marginVertical: 20, paddingHorizontal: 24 },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  description: {
    maxWidth: 255,
    marginTop: 4,
    fontFamily: Fonts.manropeMedium,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: Colors.grey80,
  },
  arrow: { position: 'absolute', top: '60%' },
  left: { left: 12 },
  right: { right: 12 },
  noFurther: { opacity: 0.2 },
  close: { position: 'absolute', top: 8, right: 8 },
  notch: { position: 'absolute', bottom: -12.5 },
})
