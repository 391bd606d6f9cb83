import { Path } from 'react-native-svg'
import { LineIcon, type IconProps } from '@/ui/pictures/LineIcon'

/** A curve over its axes. */
export const TrendIcon = ({ accent, ...props }: IconProps & { accent?: string }) => (
  <LineIcon {...props}>
    <Path d="M4 4v14.5A1.5 1.5 0 0 0 5.5 20H20" />
    <Path d="m8 14.5 3.5-4.5 3.25 2.5L19.5 6.5" stroke={accent} />
  </LineIcon>
)

/** Lines in a speech bubble. */
export const RemarksIcon = ({ accent, ...props }: IconProps & { accent?: string }) => (
  <LineIcon {...props}>
    <Path d="M6 4.5h12a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2h-5.5L8 20.5V17H6a2 2 0 0 1-2-2V6.5a2 2 0 0 1 2-2Z" />
    <Path d="M8 9h8m-8 3.5h5" stroke={accent} />
  </LineIcon>
)
