/*
 * Draws a page at a fixed 60 by 64, with a two-coloured ring, bars and a hand over its lower right
 * corner. SVG paints elements in the order they are written, so the disc must stay first and the
 * hand last. Children without a stroke width of their own take 1.75 from the group.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

const INK = '#244c44'

/** A report that answers to a finger. */
export const KezReport = () => (
  <Svg width={60} height={64} viewBox="0 0 60 64" fill="none" role="presentation">
    <Circle cx={29} cy={33} r={28} fill="#e5f7f1" />
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.75}>
      <Rect x={10} y={5} width={34} height={50} rx={6} fill="#ffffff" stroke={INK} />
      <Path d="M18 17a7 7 0 0 1 7-7" stroke="#ff970a" strokeWidth={4} />
      <Path d="M25 10a7 7 0 1 1-7 7" stroke="#33c295" strokeWidth={4} />
      <Path d="M35 13h4m-4 6h2" stroke="#cde5df" strokeWidth={3} />
      <Path d="M17 42v-5m6 5v-9m6 9v-6m6 6V31" stroke="#99e1ca" strokeWidth={4} />
      <Circle cx={39} cy={40} r={9} fill="#ffc16c" opacity={0.5} />
      <Path
        d="M37 41.500V39a2.500 2.500 0 0 1 5 0v8l1.500-.5c4-1 9 .5 9 5V55c0 4-3 6-6.500 6h-2c-3 0-5-1.500-6.500-4l-3.500-5.500c-1-2 1-3.500 3-2.500Z"
        fill="#ffffff"
        stroke={INK}
      />
    </G>
  </Svg>
)
