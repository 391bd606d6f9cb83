import { StyleSheet, View } from 'react-native'
import { TURN_MS, type RisingProps, type TurningProps } from '@/app/tabs/profileMotion.types'

// CSS moves both. If the script did it, both would be drawn again for every frame, for ever.

export const Turning = ({ isTurning, style, children }: TurningProps) => (
  <View style={[style, isTurning && styles.turning]}>{children}</View>
)

/** Two copies take turns, one behind and one in front: a changing `zIndex` would lay out the page in every frame. */
export function Rising({ offsets, style, children }: RisingProps) {
  const places = Object.fromEntries(Object.entries(offsets).map(([name, y]) => [`--${name}`, `${y}px`]))
  return (
    <>
      <View style={[style, styles.behind, places]}>{children}</View>
      <View style={[style, styles.inFront, places]}>{children}</View>
    </>
  )
}

const RISING_MS = 4_500
const TURN_COMES_MS = 1_500

const at = (ms: number) => `${(100 * ms) / RISING_MS}%`
const place = (name: keyof RisingProps['offsets'], opacity: number) => ({
  transform: `translateY(var(--${name}))`,
  opacity,
})

const endless = (ms: number, animationTimingFunction: string, animationKeyframes: object): object => ({
  animationKeyframes,
  animationDuration: `${ms}ms`,
  animationIterationCount: 'infinite',
  animationTimingFunction,
  pointerEvents: 'none',
})

const styles = StyleSheet.create({
  turning: endless(TURN_MS, 'linear', { to: { transform: 'rotate(360deg)' } }),
  behind: endless(RISING_MS, 'ease-in-out', {
    [at(0)]: place('start', 1),
    [at(1_000)]: place('high', 1),
    [at(TURN_COMES_MS)]: place('high', 1),
    [at(TURN_COMES_MS + 1)]: place('high', 0),
    [at(RISING_MS)]: place('high', 0),
  }),
  inFront: {
    zIndex: 1,
    ...endless(RISING_MS, 'ease-in-out', {
      [at(0)]: place('high', 0),
      [at(TURN_COMES_MS)]: place('high', 0),
      [at(TURN_COMES_MS + 1)]: place('high', 1),
      [at(2_000)]: place('high', 1),
      [at(2_500)]: place('settled', 1),
      [at(4_000)]: place('settled', 1),
      [at(RISING_MS)]: place('end', 0),
    }),
  },
})
