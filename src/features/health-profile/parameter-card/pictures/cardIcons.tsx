/*
 * Draws card icons from a base picture in `color` and a second one in `accent`. Without an accent,
 * both parts take the same colour.
 */
import { Colors } from '@/ui/kit/colors'
import { type IconProps, Sign } from '@/ui/pictures/Sign'

type CardIconProps = IconProps & { accent?: string }

/** A curve over its axes. */
export const TrendIcon = ({ size, color = Colors.grey100, accent = color }: CardIconProps) => (
  <Sign name="trendAccent" size={size} color={accent} under={{ trend: color }} />
)

/** Lines in a speech bubble. */
export const RemarksIcon = ({ size, color = Colors.grey100, accent = color }: CardIconProps) => (
  <Sign name="remarksAccent" size={size} color={accent} under={{ remarks: color }} />
)
