/*
 * Holds two drawings that stand in for pictures: a wide bench for the carousel and a small flask
 * for the fact's icon. Both fill their parent, which therefore sets their size, while the viewBox
 * keeps their proportions.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

/**
 * The shapes inherit these settings, so one that is to be filled must name its own colour.
 */
const round = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const

/** A laboratory's bench, with microscope and tubes. */
export const LabFallback = () => (
  <Svg width="100%" height="100%" viewBox="0 0 328 180" {...round}>
    <Rect width={328} height={180} rx={14} fill="#d5f0e7" />
    <Path d="M0 146h328v20a14 14 0 0 1-14 14H14a14 14 0 0 1-14-14Z" fill="#99e1ca" />
    <Rect x={176} y={24} width={84} height={52} rx={9} fill="#ffffff" />
    <Path d="M190 62c9 0 9-20 18-20s9 13 16 13 10-14 22-17" stroke="#01b37a" strokeWidth={3.5} />
    <G transform="translate(-16 -128) scale(1.25)">
      <Path d="M66 216h54" stroke="#244c44" strokeWidth={9} />
      <Path d="M104 216c16-10 18-38-4-50" stroke="#2f6358" strokeWidth={10} />
      <Path d="M70 201h30" stroke="#489988" strokeWidth={6} />
      <Path d="m77 139 16 38" stroke="#398070" strokeWidth={16} />
      <Path d="m73 130 3 7" stroke="#244c44" strokeWidth={12} />
      <Circle cx={108} cy={193} r={5.5} fill="#ffac3b" />
    </G>
    <Path d="M188 96h14v36h-14Zm22 0h14v36h-14Zm22 0h14v36h-14Z" fill="#ffffff" />
    <Path d="M188 114h14v18h-14Z" fill="#ff733e" />
    <Path d="M210 106h14v26h-14Z" fill="#ffac3b" />
    <Path d="M232 118h14v14h-14Z" fill="#33c295" />
    <Rect x={180} y={127} width={74} height={20} rx={4} fill="#398070" />
  </Svg>
)

/**
 * The flask's body is white, so it needs a coloured ground, which Fact gives it with the accent
 * gradient. Later shapes cover earlier ones: the green content has to follow the body.
 */
export const LabIconFallback = () => (
  <Svg width="100%" height="100%" viewBox="0 0 30 30" {...round}>
    <Path d="M12 4h6v8l6 10.5a2.4 2.4 0 0 1-2 3.5H8a2.4 2.4 0 0 1-2-3.5L12 12Z" fill="#ffffff" />
    <Path d="M11.5 17h7l3.5 6.5H8Z" fill="#01b37a" />
    <Path d="M11 4h8" stroke="#244c44" strokeWidth={2.5} />
  </Svg>
)
