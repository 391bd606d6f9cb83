import { Circle, Path, Svg } from 'react-native-svg'
import { lineIcon, type IconProps } from '@/ui/pictures/LineIcon'

export const RotateLeft = lineIcon(
  'M5.5 11h7a1.5 1.5 0 0 1 1.5 1.5v7a1.5 1.5 0 0 1-1.5 1.5h-7A1.5 1.5 0 0 1 4 19.5v-7A1.5 1.5 0 0 1 5.5 11ZM20 13v-1.5a6 6 0 0 0-6-6h-3.5M13 3l-2.5 2.5L13 8',
)
export const RotateRight = lineIcon(
  'M11.5 11h7a1.5 1.5 0 0 1 1.5 1.5v7a1.5 1.5 0 0 1-1.5 1.5h-7a1.5 1.5 0 0 1-1.5-1.5v-7a1.5 1.5 0 0 1 1.5-1.5ZM4 13v-1.5a6 6 0 0 1 6-6h3.5M11 3l2.5 2.5L11 8',
)
export const Crop = lineIcon('M7 3v12.5A1.5 1.5 0 0 0 8.5 17H21M3 7h12.5A1.5 1.5 0 0 1 17 8.5V21')
export const CameraOff = lineIcon(
  'm3 3 18 18M9 5h6l1.5 2.5H19a2 2 0 0 1 2 2V17M19 19H5a2 2 0 0 1-2-2V9.5a2 2 0 0 1 2-2h2.5m2.5 2.7a3.25 3.25 0 1 0 4.6 4.5',
)

export const Flash = ({ color }: IconProps) => (
  <Svg width={14} height={20} viewBox="0 0 14 20">
    <Path d="M8.75.75 1 11.5h5l-.75 7.75L13 8.5H8Z" fill={color} stroke={color} strokeLinejoin="round" />
  </Svg>
)

export const Shutter = () => (
  <Svg width={68} height={68} viewBox="0 0 68 68">
    <Circle cx={34} cy={34} r={32} fill="none" stroke="#ffffff" strokeWidth={4} />
    <Circle cx={34} cy={34} r={26} fill="#ffffff" />
  </Svg>
)
