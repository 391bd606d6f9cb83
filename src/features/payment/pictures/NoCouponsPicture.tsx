/*
 * Draws its scene in a box of 200 by 160 and keeps the height at 0.8 of the given width, so that
 * the proportions hold at any size. SVG paints in the order of the elements, so the filled ticket
 * covers the dashed one and the glass covers both.
 */
import { Circle, Ellipse, G, Path, Svg } from 'react-native-svg'

const INK = '#244c44'
/**
 * Centred on the origin, so that both uses can be moved by translate and turned about their own
 * middle by rotate. It reaches from -52 to 52 across and from -26 to 26 down, with a notch of
 * radius 10 in either side.
 */
const TICKET =
  'M-46-26h92a6 6 0 0 1 6 6v10a10 10 0 0 0 0 20v10a6 6 0 0 1-6 6h-92a6 6 0 0 1-6-6V10a10 10 0 0 0 0-20v-10a6 6 0 0 1 6-6Z'

/** A ticket under a magnifying glass, and the place of another that isn't there. */
export const NoCouponsPicture = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M22 86C16 48 50 14 98 12s86 26 82 68-36 62-84 62-68-22-74-56Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={2.25}>
      <G transform="translate(106 54) rotate(10)">
        <Path d={TICKET} fill="#ffffff" stroke="#9cccbf" strokeDasharray="5 6" />
      </G>
      <G transform="translate(92 94) rotate(-8)">
        <Path d={TICKET} fill="#ffac3b" stroke={INK} />
        <Path d="M-22-20v6m0 8v6m0 8v6" stroke="#ffffff" strokeWidth={3} />
        <Path d="m4 9 20-18" stroke={INK} strokeWidth={3} />
        <Circle cx={6} cy={-6} r={4.5} fill="#ffffff" stroke={INK} />
        <Circle cx={22} cy={6} r={4.5} fill="#ffffff" stroke={INK} />
      </G>
      <Path d="m154 128 12 13" stroke={INK} strokeWidth={7} />
      <Circle cx={142} cy={114} r={18} fill="#e5f7f1" stroke={INK} />
      <Path d="M132 111a11 11 0 0 1 7-7" stroke="#ffffff" strokeWidth={3} />
      <Path d="M40 44v9m-4.5-4.5h9" stroke="#01b37a" />
    </G>
    <Circle cx={170} cy={62} r={4} fill="#ffc16c" />
  </Svg>
)
