import { Circle, Path, Rect, Svg } from 'react-native-svg'
import { DRAWING_GROWTH } from '@/ui/scale'

type CheckProps = { size?: number }

const check = 'm8 12.25 2.75 2.75L16 9.5'
const line = { strokeWidth: 1.75, strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none' } as const

export const RoundCheckOff = ({ size = 30 }: CheckProps) => (
  <Svg width={size * DRAWING_GROWTH} height={size * DRAWING_GROWTH} viewBox="0 0 24 24">
    <Circle cx={12} cy={12} r={8.5} stroke="#b1b1b1" {...line} />
  </Svg>
)

export const RoundCheckOn = ({ size = 30 }: CheckProps) => (
  <Svg width={size * DRAWING_GROWTH} height={size * DRAWING_GROWTH} viewBox="0 0 24 24">
    <Circle cx={12} cy={12} r={9.375} fill="#01b37a" />
    <Path d={check} stroke="#fff" {...line} />
  </Svg>
)

export const SquareCheckOff = ({ size = 30 }: CheckProps) => (
  <Svg width={size * DRAWING_GROWTH} height={size * DRAWING_GROWTH} viewBox="0 0 24 24">
    <Rect x={4} y={4} width={16} height={16} rx={4} stroke="#b1b1b1" {...line} />
  </Svg>
)

export const SquareCheckOn = ({ size = 30 }: CheckProps) => (
  <Svg width={size * DRAWING_GROWTH} height={size * DRAWING_GROWTH} viewBox="0 0 24 24">
    <Rect x={3.125} y={3.125} width={17.75} height={17.75} rx={4.875} fill="#01b37a" />
    <Path d={check} stroke="#fff" {...line} />
  </Svg>
)

export const RadioMark = ({ isChosen, size = 20 }: CheckProps & { isChosen: boolean }) => (
  <Svg width={size * DRAWING_GROWTH} height={size * DRAWING_GROWTH} viewBox="0 0 20 20">
    <Circle
      cx={10}
      cy={10}
      r={9.25}
      stroke={isChosen ? '#01b37a' : '#b1b1b1'}
      strokeWidth={1.5}
      fill="none"
    />
    {isChosen && <Circle cx={10} cy={10} r={5} fill="#01b37a" />}
  </Svg>
)
