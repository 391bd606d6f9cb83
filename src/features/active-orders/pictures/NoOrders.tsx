/*
 * Draws a closed case and a dashed map pin at any width. The height is 0.8 of `width`, the ratio
 * of the 200 by 160 view box, so a width of 250 gives 250 by 200 without empty edges. Later
 * elements cover earlier ones: the case's top at y 70 hides the ends of the handle at y 74. The
 * handle is one path stroked twice, 7 wide in ink and then 2.5 in green, which leaves a dark rim
 * of 2.25, the group's own stroke width.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

const INK = '#244c44'

/** The collector's case at rest, and the way to a door that nobody has named yet. */
export const NoOrders = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M22 86C16 48 50 14 98 12s86 26 82 68-36 62-84 62-68-22-74-56Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={2.25}>
      <Path d="M126 62c2-16 14-6 20-14" stroke="#9cccbf" strokeDasharray="5 6" />
      <Path
        d="M154 50s-12-10-12-21a12 12 0 0 1 24 0c0 11-12 21-12 21Z"
        fill="#ffffff"
        stroke="#9cccbf"
        strokeDasharray="5 5.5"
      />
      <Path d="M75 74V64a10 10 0 0 1 10-10h22a10 10 0 0 1 10 10v10" stroke={INK} strokeWidth={7} />
      <Path d="M75 74V64a10 10 0 0 1 10-10h22a10 10 0 0 1 10 10v10" stroke="#99e1ca" strokeWidth={2.5} />
      <Rect x={44} y={70} width={104} height={70} rx={12} fill="#ffac3b" stroke={INK} />
      <Path d="M44 92V82a12 12 0 0 1 12-12h80a12 12 0 0 1 12 12v10Z" fill="#ffc16c" stroke={INK} />
      <Path d="M56 80h16" stroke="#ffffff" strokeWidth={3} />
      <Rect x={60} y={87} width={11} height={12} rx={3.5} fill="#ffffff" stroke={INK} />
      <Rect x={121} y={87} width={11} height={12} rx={3.5} fill="#ffffff" stroke={INK} />
      <Circle cx={96} cy={113} r={17} fill="#ffffff" stroke={INK} />
      <Path d="M96 105v16m-8-8h16" stroke="#01b37a" strokeWidth={5} />
      <Path d="M40 44v9m-4.5-4.5h9" stroke="#01b37a" />
    </G>
    <Circle cx={172} cy={84} r={4} fill="#ffc16c" />
  </Svg>
)
