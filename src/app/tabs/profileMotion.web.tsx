import { StyleSheet, View } from 'react-native'
import { TURN_MS, type RisingProps, type TurningProps } from '@/app/tabs/profileMotion.types'

// The browser moves both by itself: from the script they would be drawn anew in every frame, for ever.

export const Turning = ({ isTurning, style, children }: TurningProps) => (
  <View style={[style, isTurning && styles.turning]}>{children}</View>
)

export function Rising({ offsets, style, children }: RisingProps) {
  const places = Object.fromEntries(Object.entries(offsets).map(([name, y]) => [`--${name}`, `${y}px`]))
  return <View style={[style, styles.rising, places]}>{children}</View>
}

const RISING_MS = 4_500

const at = (ms: number) => `${(100 * ms) / RISING_MS}%`
const place = (name: keyof RisingProps['offsets']) => ({ transform: `translateY(var(--${name}))` })

const endless = (ms: number, animationTimingFunction: string, animationKeyframes: object): object => ({
  animationKeyframes,
  animationDuration: `${ms}ms`,
  animationIterationCount: 'infinite',
  animationTimingFunction,
  pointerEvents: 'none',
})

const styles = StyleSheet.create({
  turning: endless(TURN_MS, 'linear', { to: { transform: 'rotate(360deg)' } }),
  rising: endless(RISING_MS, 'ease-in-out', {
    [at(0)]: place('start'),
    [at(1_000)]: { ...place('high'), zIndex: 0 },
    [at(2_000)]: { ...place('high'), zIndex: 1 },
    [at(2_500)]: place('settled'),
    [at(4_000)]: { ...place('settled'), opacity: 1 },
    [at(RISING_MS)]: { ...place('end'), opacity: 0, zIndex: 1 },
  }),
})
