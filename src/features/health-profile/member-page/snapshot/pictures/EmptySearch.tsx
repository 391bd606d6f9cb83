/*
 * Draws a fixed picture without props or state. The viewBox has the same size as the picture, so
 * one unit in a path is one point on the screen. Later shapes cover earlier ones: the lens has to
 * follow the sheet and the handle, because it hides the edges of both.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * The group passes this stroke on to its shapes, and those with a stroke of their own override it.
 */
const INK = '#244c44'

/** A magnifier over a report with empty lines. */
export const EmptySearch = () => (
  <Svg width={154} height={86} viewBox="0 0 154 86" fill="none" role="presentation">
    <Path d="M12 48C10 22 40 6 78 6s66 14 64 40-30 34-66 34-62-8-64-32Z" fill="#e5f7f1" />
    <Ellipse cx={77} cy={80} rx={44} ry={3.5} fill="#ccf0e4" />
    <G stroke={INK} strokeWidth={1.75} strokeLinecap="round" strokeLinejoin="round">
      <Rect x={47} y={12} width={50} height={64} rx={5} fill="#ffffff" />
      <Path d="M55 23h18M55 32h10" stroke="#9cccbf" />
      <Path d="M55 62h34M55 69h22" stroke="#9cccbf" />
      <Path d="m107 59 13 13" stroke="#ffac3b" strokeWidth={7} />
      <Circle cx={95} cy={46} r={17} fill="#f3fcf9" />
      <Path d="m89.5 40.5 11 11m0-11-11 11" stroke="#01b37a" strokeWidth={2.25} />
    </G>
    <Circle cx={30} cy={30} r={3} fill="#ffc16c" />
    <Path d="M128 24v7m-3.5-3.5h7" stroke="#01b37a" strokeWidth={1.75} strokeLinecap="round" />
  </Svg>
)
