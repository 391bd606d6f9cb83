/*
 * Draws a button whose two faces lie one above the other in a window as high as one face. A press
 * only calls the caller's function; when the caller then passes a new `active`, `useSlide` moves
 * the pair so that the other face comes into the window. `useShrink` scales the whole button while
 * a finger is on it. The two motions use separate animated values on separate views, so they can
 * run at the same time.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef, useState, type ComponentType, type ReactNode } from 'react'
import { Animated, Easing, StyleSheet, View, type DimensionValue } from 'react-native'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { useFirstTapOnly } from '@/ui/buttons/useFirstTapOnly'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { useKitDesignTokens } from '@/ui/kit/ThemeContext'
import type { IconProps } from '@/ui/pictures/Sign'
import { H, pressHeight } from '@/ui/scale'

/** The height of the button and of each face. A fraction of a point would leave a line of the other face in sight. */
export const TOGGLE_HEIGHT = Math.round(pressHeight(40))

/**
 * Null and undefined both mean a face without an icon.
 */
type FaceIcon = ComponentType<IconProps> | null

type ToggleButtonProps = {
  /** Chooses the face that shows. Only the caller changes it. */
  active?: boolean
  /**
   * May be any node, unlike the inactive text. `Label` draws a node as it is, and the button then
   * gets no accessibility label from it.
   */
  activeButtonText?: ReactNode
  ActiveButtonIcon?: FaceIcon
  inActiveButtonText?: string
  InaActiveButtonIcon?: FaceIcon
  subject?: BasePressableProps['subject']
  /**
   * Reports the press and nothing more. The face stays until `active` changes.
   */
  onTogglePress: () => void
  width?: DimensionValue
  /**
   * Pass `TOGGLE_HEIGHT`: the slide travels exactly that far, and with another height it would
   * stop between the faces.
   */
  height: number
}

/** A button with two faces, one above the other. They slide behind a window. */
export function ToggleButton(props: ToggleButtonProps) {
  const {
    active = false,
    activeButtonText,
    inActiveButtonText,
    onTogglePress,
    width = '100%',
    height,
  } = props
  const { colors } = useKitDesignTokens().designTokens.component.Button.Primary.S.Container.Color
  const translateY = useSlide(active)
  const { scale, onPressIn, onPressOut } = useShrink()
  const firstTapOnly = useFirstTapOnly()
  // Follows `active` at once, while the faces move later, so a screen reader has the new name
  // before the slide ends.
  const label = active ? activeButtonText : inActiveButtonText
  // The glow belongs to the outer box, because the window inside cuts off what reaches beyond it.
  // That clipping is also what hides the second face.
  return (
    <Animated.View style={[styles.box, active && styles.glow, { width, height, transform: [{ scale }] }]}>
      <BasePressable
        // iOS would read both faces, hidden or not.
        accessibilityLabel={typeof label === 'string' ? label : undefined}
        subject={props.subject}
        android_ripple={{ color: withOpacity(active ? Colors.white : Colors.grey20, 0.5), foreground: true }}
        onPress={() => firstTapOnly(onTogglePress)}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
        customStyle={styles.window}
      >
        <Animated.View style={{ transform: [{ translateY }] }}>
          <LinearGradient colors={colors} aria-hidden={!active} style={[styles.face, { height }]}>
            <Label text={activeButtonText} Icon={props.ActiveButtonIcon} color={Colors.white} />
          </LinearGradient>
          <View aria-hidden={active} style={[styles.face, styles.inactiveFace, { height }]}>
            <Label text={inActiveButtonText} Icon={props.InaActiveButtonIcon} color={Colors.grey100} />
          </View>
        </Animated.View>
      </BasePressable>
    </Animated.View>
  )
}

/**
 * Only a string gets the font, the single line and the colour. Another node must bring its own
 * style; the icon gets the colour in either case.
 */
function Label({ text, Icon, color }: { text: ReactNode; Icon?: FaceIcon; color: string }) {
  return (
    <>
      {typeof text === 'string' ? (
        <KitText numberOfLines={1} style={{ ...styles.label, color }}>
          {text}
        </KitText>
      ) : (
        text
      )}
      {Icon && <Icon size={H(16)} color={color} />}
    </>
  )
}

/**
 * Offset 0 shows the active face, which lies on top, and `-TOGGLE_HEIGHT` the inactive one. A
 * button that is first drawn inactive also begins at 0 and slides after the delay.
 */
function useSlide(active: boolean) {
  const [offset] = useState(() => new Animated.Value(0))
  const hasLeftRest = useRef(false)
  useEffect(() => {
    // A button that was never toggled starts no animation, since a page has dozens of them.
    if (active && !hasLeftRest.current) return
    // From here on each change of `active` is animated, the way back to 0 included.
    hasLeftRest.current = true
    // The faces rest for 250 ms and move for 170 ms, so they arrive 420 ms after the change.
    const slide = Animated.timing(offset, {
      toValue: active ? 0 : -TOGGLE_HEIGHT,
      delay: 250,
      duration: 170,
      easing: Easing.linear,
      ...nativeDriver,
    })
    slide.start()
    // Stops the old slide, or one still waiting, when `active` changes again or the button goes
    // away. The next one starts from wherever the offset stands.
    return () => slide.stop()
  }, [active, offset])
  return offset
}

/**
 * Pressing moves the value from 0 to 1 in 300 ms, and letting go brings it back in 100 ms. After
 * 150 ms it is 0.5, a scale of 0.9; fully pressed it is 0.85.
 */
function useShrink() {
  const [pressed] = useState(() => new Animated.Value(0))
  const moveTo = (toValue: number, duration: number) =>
    Animated.timing(pressed, { toValue, duration, easing: Easing.linear, ...nativeDriver }).start()
  return {
    scale: pressed.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.9, 0.85] }),
    onPressIn: () => moveTo(1, 300),
    onPressOut: () => moveTo(0, 100),
  }
}

const styles = StyleSheet.create({
  box: { borderRadius: 8, backgroundColor: Colors.white },
  glow: { boxShadow: `0px 4px 10px ${withOpacity(Colors.tangerine, 0.3)}` },
  window: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 4,
  },
  inactiveFace: {
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.grey20,
    backgroundColor: Colors.white,
  },
  label: { flexShrink: 1, fontFamily: Fonts.manropeExtraBold, fontSize: H(14), lineHeight: H(20) },
})
