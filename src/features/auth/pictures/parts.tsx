/*
 * Holds what the welcome pictures have in common: the stage, a face and a potted plant. The stage
 * paints wall and floor first and its children over them, and passes its line ends and empty fill
 * down to them. A shape inside it therefore stays invisible until it names a fill or a stroke.
 */
import type { ReactNode } from 'react'
import { Circle, Ellipse, G, Path, Svg } from 'react-native-svg'

/**
 * The keys are also the only values the stage accepts as its tint.
 */
const TINTS = {
  warm: { wall: '#ffe5c2', ground: '#ffd59d' },
  fresh: { wall: '#d5f0e7', ground: '#99e1ca' },
}

/** The stage that all welcome pictures share: a soft wall, a floor, round ends on every line. */
export const Stage = ({ tint, children }: { tint: keyof typeof TINTS; children: ReactNode }) => (
  <Svg
    width="100%"
    height="100%"
    viewBox="22 14 284 284"
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Path d="M30 180C20 98 82 42 164 44s132 56 132 138-34 98-134 98S40 262 30 180Z" fill={TINTS[tint].wall} />
    <Ellipse cx={162} cy={279} rx={130} ry={8} fill={TINTS[tint].ground} />
    {children}
  </Svg>
)

/**
 * x and y mark the point between the eyes, and scale works around it: at 0.82 the cheeks sit 9
 * units from the middle, not 11.
 */
type FaceProps = { x: number; y: number; scale?: number; lips?: string }

/** Eyes, smile and a little colour, on a head that looks at us. */
export const Face = ({ x, y, scale = 1, lips = '#4a2513' }: FaceProps) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Path d="M-6.5 0v1M6.5 0v1" stroke="#19302c" strokeWidth={2.9} />
    <Path d="M-6 7q6 5 12 0" stroke={lips} strokeWidth={2} />
    <Circle cx={-11} cy={6} r={3} fill="#ff733e" opacity={0.3} />
    <Circle cx={11} cy={6} r={3} fill="#ff733e" opacity={0.3} />
  </G>
)

/**
 * Only x can be chosen, since the pot's foot at y 277 has to meet the floor. The leaves reach 28
 * units to the left and 27 to the right.
 */
export const Plant = ({ x }: { x: number }) => (
  <G transform={`translate(${x} 0)`}>
    <Path d="M0 250c0-20 0-34 2-50" stroke="#398070" strokeWidth={3} />
    <Path d="M2 206c-10-6-14-18-10-32 12 6 16 18 10 32Z" fill="#33c295" />
    <Path
      d="M1 222c2-16 12-24 26-24 0 16-10 26-26 24Zm-1 14c-14 2-24-6-28-20 16-2 26 6 28 20Z"
      fill="#01b37a"
    />
    <Path d="M-17 246h36l-4 26a6 6 0 0 1-6 5H-7a6 6 0 0 1-6-5Z" fill="#ffc16c" />
    <Path d="M-19 244a3 3 0 0 1 3-3h34a3 3 0 0 1 3 3v6h-40Z" fill="#ffac3b" />
  </G>
)
