/*
 * Makes the two gradient grounds of the category cards, each from its own pair of colours. The
 * drawing fills its parent.
 */
import { useId } from 'react'
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg'

function Ground({ light, dark }: { light: string; dark: string }) {
  // In a browser a hidden page's gradient would hide every other of its name.
  const id = useId()
  return (
    <Svg width="100%" height="100%" viewBox="0 0 145 100">
      <Defs>
        <LinearGradient id={id} x1={1} y1={0} x2={0.1} y2={1}>
          <Stop offset={0} stopColor={light} />
          <Stop offset={1} stopColor={dark} />
        </LinearGradient>
      </Defs>
      <Rect width={145} height={100} fill={`url(#${id})`} />
      <Path d="M70 0c-2 34 26 66 75 62V0Z" fill="#ffffff" opacity={0.16} />
      <Path d="M145 80c-18-4-34 4-40 20h40Z" fill="#ffffff" opacity={0.12} />
    </Svg>
  )
}

/**
 * These are elements, not components, created once on load. Each place that mounts one still runs
 * useId and gets a gradient id of its own.
 */
export const labTestBG = <Ground light="#ffac3b" dark="#ea7300" />
export const checkupCardBG = <Ground light="#33c295" dark="#077f60" />
