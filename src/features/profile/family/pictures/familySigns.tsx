import { Circle, Svg } from 'react-native-svg'
import { lineIcon, type IconProps } from '@/ui/pictures/LineIcon'

/** Two ways that become one. */
export const Merging = lineIcon('M6 4.5v3c0 3 6 3.5 6 7V20M18 4.5v3c0 3-6 3.5-6 7M9 17l3 3 3-3')

/** Two ways that stay two. */
export const StayingApart = lineIcon('M7.5 4.5V20M16.5 4.5V20M4.5 17l3 3 3-3M13.5 17l3 3 3-3')

export const ThreeDots = ({ size = 24, color = '#3c3c3c' }: IconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill={color}>
    {[5.5, 12, 18.5].map(y => (
      <Circle key={y} cx={12} cy={y} r={1.75} />
    ))}
  </Svg>
)
