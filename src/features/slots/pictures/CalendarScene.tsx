/*
 * Draws the calendar that `CalendarCall` and `SlotGone` share; they differ in the badge's colour
 * and the sign passed as children. The group around the badge sets round line ends and a stroke
 * width of 2.25, which a child inherits unless it sets its own, as the cross in `SlotGone` does.
 */
import type { ReactNode } from 'react'
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

const INK = '#244c44'

/**
 * The height follows from the width in the proportion of the 200 by 160 view box: a width of 100
 * gives a height of 80.
 */
export type SceneProps = { width: number }

/** A calendar's leaf, with a badge at its corner. The badge's sign is drawn around the point 0, 0. */
export const CalendarScene = ({
  width,
  badge,
  children,
}: SceneProps & { badge: string; children: ReactNode }) => (
  <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M22 86C16 48 50 14 98 12s86 26 82 68-36 62-84 62-68-22-74-56Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={2.25}>
      <Rect x={46} y={36} width={100} height={96} rx={12} fill="#ffffff" stroke={INK} />
      <Path d="M46 62V48a12 12 0 0 1 12-12h76a12 12 0 0 1 12 12v14Z" fill="#01b37a" stroke={INK} />
      <Rect x={67} y={26} width={8} height={21} rx={4} fill="#ffffff" stroke={INK} />
      <Rect x={117} y={26} width={8} height={21} rx={4} fill="#ffffff" stroke={INK} />
      {DAYS.map(([x, y]) => (
        <Rect key={`${x} ${y}`} x={x} y={y} width={13} height={11} rx={3.5} fill="#e5f7f1" />
      ))}
      <Rect x={79} y={91} width={13} height={11} rx={3.5} fill="#ffc16c" />
      <G transform="translate(142 114)">
        <Circle r={26} fill={badge} stroke={INK} />
        {children}
      </G>
      <Path d="M166 46v9m-4.5-4.5h9" stroke="#01b37a" />
    </G>
    <Circle cx={32} cy={64} r={4} fill="#ffc16c" />
  </Svg>
)

/**
 * Twelve cells in three rows of four. The scene draws an orange cell over the one at 79, 91, so
 * that one must stay on this grid. The constant may stand below the component because it is read
 * only on rendering.
 */
const DAYS = [73, 91, 109].flatMap(y => [58, 79, 100, 121].map(x => [x, y] as const))
