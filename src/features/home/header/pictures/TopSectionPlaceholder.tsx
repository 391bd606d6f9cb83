/*
 * Draws a still picture from plain vector shapes, fitted to its parent within a view box of 304 by
 * 190. Later shapes cover earlier ones, so the backdrop comes first and the rack's bars follow the
 * tubes they hold.
 */
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/** Samples in their rack, and the report that comes of them. */
export const TopSectionPlaceholder = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="0 0 304 190"
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Path d="M34 116C28 56 84 18 156 20s118 40 116 94-36 54-120 54S39 168 34 116Z" fill="#ffe5c2" />
    <Ellipse cx={152} cy={168} rx={126} ry={6} fill="#ffd59d" />

    <G transform="rotate(6 204 104)">
      <Rect x={162} y={42} width={88} height={120} rx={11} fill="#398070" />
      <Rect x={169} y={52} width={74} height={102} rx={6} fill="#ffffff" />
      <Rect x={190} y={35} width={32} height={22} rx={7} fill="#ffac3b" />
      <Path d="M179 88h12l6-14 9 26 7-18 4 6h16" stroke="#01b37a" strokeWidth={3.5} />
      <Path d="M180 116h52m-52 12h40m-40 12h26" stroke="#ccf0e4" strokeWidth={5} />
    </G>
    <Circle cx={246} cy={146} r={18} fill="#01b37a" />
    <Path d="m238 146 6 6 11-12" stroke="#ffffff" strokeWidth={4} />

    <Tube x={70} top={74} cap="#01b37a" sample="#ffc16c" />
    <Tube x={98} top={56} cap="#ff970a" sample="#ff733e" />
    <Tube x={126} top={68} cap="#2f6358" sample="#66d1af" />
    <Path d="M61 120v42m92-42v42" stroke="#2f6358" strokeWidth={6} />
    <Path d="M57 120h100M57 163h100" stroke="#489988" strokeWidth={9} />
    <Path d="M58 48v12m-6-6h12M268 62v8m-4-4h8" stroke="#ff970a" strokeWidth={3} />
  </Svg>
)

/**
 * x is the left edge of the glass and top its upper edge. The glass is 18 wide, the sample lies 3
 * inside it and starts 28 lower, and the cap overhangs by 2 on both sides. The rounded end is at
 * 155 whatever top is, so a smaller top makes a longer tube: 56 gives a length of 99.
 */
const Tube = ({ x, top, cap, sample }: { x: number; top: number; cap: string; sample: string }) => (
  <>
    <Path d={`M${x} ${top}h18V146a9 9 0 0 1-18 0Z`} fill="#ffffff" />
    <Path d={`M${x + 3} ${top + 28}h12V146a6 6 0 0 1-12 0Z`} fill={sample} />
    <Rect x={x - 2} y={top - 8} width={22} height={16} rx={4} fill={cap} />
  </>
)
