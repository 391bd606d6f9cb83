/*
 * Draws two icons on a square of 36 units, with a shared frame for their size and line ends.
 */
import { G, Path, Rect, Svg } from 'react-native-svg'
import { H } from '@/ui/scale'

/**
 * Both sides scale with H, so the icon stays square. The shapes inherit `fill: 'none'`; without
 * it, a path that names just a stroke could be filled black.
 */
const frame = {
  width: H(36),
  height: H(36),
  viewBox: '0 0 36 36',
  fill: 'none',
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

export const LabTestIcon = () => (
  <Svg {...frame}>
    <G transform="rotate(20 15 18)">
      <Path d="M9 5h12v22a6 6 0 0 1-12 0Z" fill="#ffffff" />
      <Path d="M11.5 16h7v11a3.5 3.5 0 0 1-7 0Z" fill="#ff733e" />
      <Path d="M8 4.5h14" stroke="#244c44" strokeWidth={4} />
    </G>
    <Path d="M29 17c3 3.6 5 6 5 8.6a5 5 0 0 1-10 0c0-2.6 2-5 5-8.6Z" fill="#ffffff" />
  </Svg>
)

export const CheckupIcon = () => (
  <Svg {...frame}>
    <Rect x={5} y={4} width={26} height={31} rx={5} fill="#ffffff" />
    <Path d="M13.5 4h9" stroke="#244c44" strokeWidth={5} />
    <Path d="M18 24s-7-4-7-8.5a3.8 3.8 0 0 1 7-2 3.8 3.8 0 0 1 7 2C25 20 18 24 18 24Z" fill="#ff970a" />
    <Path d="M12 29h12" stroke="#99e1ca" strokeWidth={2.5} />
  </Svg>
)
