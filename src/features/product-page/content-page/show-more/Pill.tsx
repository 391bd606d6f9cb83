/*
 * Draws the animated face of a button, without any press handling of its own. One flag,
 * `hasEntered`, sets the end values of width, opacity, scale and rotation, and CSS transitions
 * move between them. Their delays alone order the steps, so no timers or callbacks are needed. The
 * caller has to render it with false first, or there is nothing to animate from.
 */
import { StyleSheet, View } from 'react-native'
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

const HEIGHT = H(32)
const WIDTH = 180
const CIRCLE = H(26)

/** Enters as a circle with a cross, which turns into a plus while the pill opens for its text. */
export function Pill({ text, hasEntered }: { text: string; hasEntered: boolean }) {
  // As a number the flag can drive opacity, scale and angle alike. The mark is already turned by
  // 45°, so the circle's 0° shows a cross, and its 45° adds up to 90°, a plus.
  const shown = hasEntered ? 1 : 0
  return (
    <Animated.View style={[styles.pill, { width: hasEntered ? WIDTH : HEIGHT }, WIDENING]}>
      <Animated.View style={[styles.label, { opacity: shown }, LABEL_FADING]}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.5} style={styles.text}>
          {text}
        </Text>
      </Animated.View>
      <Animated.View style={[{ opacity: shown, transform: [{ scale: shown }] }, GROWING]}>
        <Animated.View style={[styles.circle, { transform: [{ rotate: `${45 * shown}deg` }] }, TURNING]}>
          <View style={styles.mark}>
            <View style={[styles.stroke, { width: H(2), height: H(12) }]} />
            <View style={[styles.stroke, { width: H(12), height: H(2) }]} />
          </View>
        </Animated.View>
      </Animated.View>
    </Animated.View>
  )
}

// Transitions don't wait for JavaScript, on phones and in the browser.
const transition = (
  transitionProperty: CSSTransitionProperties['transitionProperty'],
  transitionDuration: number,
  transitionDelay = 0,
) =>
  ({
    transitionProperty,
    transitionDuration,
    transitionDelay,
    transitionTimingFunction: 'ease-in-out',
  }) as const

/**
 * The circle grows from 0 to 500 ms, and the pill widens from 500 to 800 ms. The label fades in
 * from 700 to 1700 ms, so it starts when the pill is nearly open.
 */
const WIDENING = transition('width', 300, 500)
const GROWING = transition(['opacity', 'transform'], 500)
const TURNING = transition('transform', 1000)
const LABEL_FADING = transition('opacity', 1000, 700)

const centred = { alignItems: 'center', justifyContent: 'center' } as const

/**
 * The padding on the right equals the gap above and below the circle, so the closed pill is a ring
 * of even width around it. The label keeps its full width throughout and is clipped by `overflow`
 * while the pill is narrow.
 */
const styles = StyleSheet.create({
  pill: {
    height: HEIGHT,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: (HEIGHT - CIRCLE) / 2,
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
    backgroundColor: Colors.green10,
  },
  label: { ...centred, position: 'absolute', top: 0, bottom: 0, left: 0, width: WIDTH - CIRCLE / 2 },
  text: { fontFamily: Fonts.manropeBold, fontSize: H(13), color: Colors.green160 },
  circle: {
    ...centred,
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    backgroundColor: Colors.green120,
  },
  mark: { ...centred, width: H(16), height: H(16), transform: [{ rotate: '45deg' }] },
  stroke: { position: 'absolute', borderRadius: 1, backgroundColor: Colors.white },
})
