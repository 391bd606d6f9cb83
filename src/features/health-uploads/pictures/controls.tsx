/*
 * Gathers small pictures: four are made by `sign` from a name, the flash takes its caller's
 * colour, and the shutter is plain white.
 */
import { Circle, Path, Svg } from 'react-native-svg'
import { type IconProps, sign } from '@/ui/pictures/Sign'

export const RotateLeft = sign('rotateLeft')
export const RotateRight = sign('rotateRight')
export const Crop = sign('crop')
export const CameraOff = sign('cameraOff')

export const Flash = ({ color }: IconProps) => (
  <Svg width={14} height={20} viewBox="0 0 14 20">
    <Path d="M8.75.75 1 11.5h5l-.75 7.75L13 8.5H8Z" fill={color} stroke={color} strokeLinejoin="round" />
  </Svg>
)

/**
 * The ring covers radii 30 to 34, up to the edge, and the disc ends at 26.
 */
export const Shutter = () => (
  <Svg width={68} height={68} viewBox="0 0 68 68">
    <Circle cx={34} cy={34} r={32} fill="none" stroke="#ffffff" strokeWidth={4} />
    <Circle cx={34} cy={34} r={26} fill="#ffffff" />
  </Svg>
)
