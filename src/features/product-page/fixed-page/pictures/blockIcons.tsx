/*
 * Builds the round icons of the fixed page from vector shapes. `onDisc` takes a ground colour and
 * a drawing and returns a component that scales both through one view box, while `container`
 * supplies a drawing that two icons share. Shapes are painted in the order they are written, so
 * patches of colour come before the outlines that run over them.
 */
import type { ReactNode } from 'react'
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * Colours are matched to names by position, so both sides of the assignment must keep the same
 * order.
 */
const [INK, WHITE, ORANGE, RED, MINT] = ['#244c44', '#ffffff', '#ffac3b', '#e06666', '#85c4b7']
const [WARM, COOL, ROSY] = ['#fff4e6', '#e5f4f0', '#fce6e6']

/** A small drawing in ink and a patch of colour, on a round ground. */
function onDisc(ground: string, drawing: ReactNode) {
  // The drawing is laid out on a 32 by 32 grid, and `size` scales everything, line widths
  // included. Shapes inherit the ink stroke from the group and have no fill unless they set one;
  // `stroke="none"` gives a patch without an outline.
  const Icon = ({ size = 32 }: { size?: number }) => (
    <Svg width={size} height={size} viewBox="0 0 32 32" fill="none">
      <Circle cx={16} cy={16} r={16} fill={ground} />
      <G stroke={INK} strokeWidth={1.3} strokeLinecap="round" strokeLinejoin="round">
        {drawing}
      </G>
    </Svg>
  )
  // Call `onDisc` at module level, as below. A call during a render would produce a new component
  // type each time, and React would mount the icon afresh.
  return Icon
}

export type BlockIcon = ReturnType<typeof onDisc>

export const Parameters = onDisc(
  WHITE,
  <>
    <Path d="M9.5 15h4v7a2 2 0 0 1-4 0Z" fill={RED} stroke="none" />
    <Path d="M18.5 18h4v4a2 2 0 0 1-4 0Z" fill={ORANGE} stroke="none" />
    <Path d="M8.5 8.5h6m-5 0V22a2 2 0 0 0 4 0V8.5m4 0h6m-5 0V22a2 2 0 0 0 4 0V8.5" />
  </>,
)

/**
 * The small filled circle comes after the sheet because it has to cover the sheet's lower right
 * corner.
 */
export const Report = onDisc(
  WHITE,
  <>
    <Rect x={8.5} y={7} width={13} height={17} rx={2} />
    <Path d="M11.5 11.5h7m-7 3.25h4.5m-4.5 3.25h2.5" />
    <Circle cx={21} cy={21} r={4.5} fill={ORANGE} />
    <Path d="M21 18.75V21l1.5 1" />
  </>,
)

export const Fasting = onDisc(
  WARM,
  <>
    <Circle cx={16.25} cy={16} r={5} fill={WHITE} />
    <Circle cx={16.25} cy={16} r={2.25} fill={ORANGE} stroke="none" />
    <Path d="M6.25 10.5v3a1.4 1.4 0 0 0 2.8 0v-3m-1.4 4.5v6.5m17.85 0v-11c-1.5.8-2.1 3.2-2 6.25h2" />
  </>,
)

/**
 * The arrow begins at (17.6, 14.4), about 5 units from the centre (14, 18), so it starts on the
 * circle's rim.
 */
export const ForMale = onDisc(
  COOL,
  <>
    <Circle cx={14} cy={18} r={5} fill={MINT} />
    <Path d="m17.6 14.4 5.15-5.15m-4.5 0h4.5v4.5" />
  </>,
)

export const ForFemale = onDisc(
  ROSY,
  <>
    <Circle cx={16} cy={13} r={5} fill="#ea9999" />
    <Path d="M16 18v7m-3-3h6" />
  </>,
)

/**
 * The right-hand figure is painted first. The two bodies overlap between x = 16 and x = 17.75, and
 * the left one ends up in front.
 */
export const ForEveryone = onDisc(
  COOL,
  <>
    <Circle cx={20.25} cy={12.5} r={2.6} fill={WHITE} />
    <Path d="M16 22.5c0-3.4 1.8-5 4.25-5s4.5 1.6 4.5 5Z" fill={ORANGE} />
    <Circle cx={12.5} cy={11.75} r={3} fill={WHITE} />
    <Path d="M7.25 22.5c0-3.7 2.3-5.5 5.25-5.5s5.25 1.8 5.25 5.5Z" fill={MINT} />
  </>,
)

export const Blood = onDisc(
  ROSY,
  <>
    <Path d="M16 7.5c3.6 4.2 6 7.5 6 10.75a6 6 0 0 1-12 0c0-3.25 2.4-6.55 6-10.75Z" fill={RED} />
    <Path d="M13 18.5a3 3 0 0 0 2.25 2.75" stroke={WHITE} />
  </>,
)

/**
 * The content shares the vessel's base: both reach y = 24 with the same corners. Its top edge
 * starts at x = 10.9 because the slanting wall has come in to about that point at y = 17. The lid
 * ends at y = 12, where the vessel begins.
 */
const container = (content: string) => (
  <>
    <Path d="m10.5 12 .9 10.6a1.5 1.5 0 0 0 1.5 1.4h6.2a1.5 1.5 0 0 0 1.5-1.4l.9-10.6Z" fill={WHITE} />
    <Path d="m10.9 17 .5 5.6a1.5 1.5 0 0 0 1.5 1.4h6.2a1.5 1.5 0 0 0 1.5-1.4l.5-5.6Z" fill={content} />
    <Rect x={9.25} y={8.5} width={13.5} height={3.5} rx={1} fill={MINT} />
  </>
)

export const Urine = onDisc(WARM, container('#ffd966'))
export const Stool = onDisc(WARM, container('#b98a5a'))

/**
 * The two filled shapes mirror each other about x = 16: they start at 13.75 and 18.25, each 2.25
 * away.
 */
export const Sputum = onDisc(
  COOL,
  <>
    <Path
      d="M13.75 12.5c0-2-1.5-2.3-3-.8-2.3 2.3-3.3 6.3-3 10 .1 1.6 1.3 1.9 2.7 1.3l2-.9c.9-.4 1.3-1 1.3-2Z"
      fill="#ea9999"
    />
    <Path
      d="M18.25 12.5c0-2 1.5-2.3 3-.8 2.3 2.3 3.3 6.3 3 10-.1 1.6-1.3 1.9-2.7 1.3l-2-.9c-.9-.4-1.3-1-1.3-2Z"
      fill="#ea9999"
    />
    <Path d="M16 7.5v6.75L12.25 17M16 14.25 19.75 17" />
  </>,
)

/**
 * Drawn upright and then turned by 40 degrees about the centre of the disc. The stick comes first,
 * so the tip covers its upper end.
 */
export const Swab = onDisc(
  COOL,
  <G transform="rotate(40 16 16)">
    <Path d="M16 13v8" />
    <Rect x={13.75} y={5.5} width={4.5} height={8} rx={2.25} fill={WHITE} />
    <Rect x={14.25} y={21} width={3.5} height={5.5} rx={1} fill={ORANGE} />
  </G>,
)
