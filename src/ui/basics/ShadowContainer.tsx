import { View, type ViewProps } from 'react-native'
import { Colors, withOpacity } from '@/ui/kit/colors'

type Shadow = {
  /** The colour at the content's edge. It turns into `endColor` over `distance` points. */
  startColor?: string
  endColor?: string
  distance?: number
  offset?: readonly [x: number, y: number]
  /** The only edge that casts a shadow; without it all four do. */
  side?: 'top' | 'bottom'
}

export type ShadowContainerProps = ViewProps & Shadow & { cornerRadius?: number; disabled?: boolean }

export function ShadowContainer(props: ShadowContainerProps) {
  const { startColor, endColor, distance, offset, side, cornerRadius, disabled, style, ...others } = props
  const boxShadow = disabled ? undefined : softShadow({ startColor, endColor, distance, offset, side })
  return <View {...others} style={[{ borderRadius: cornerRadius, boxShadow }, style]} />
}

function softShadow(shadow: Shadow): string {
  const {
    startColor = withOpacity(Colors.black, 0.06),
    endColor = withOpacity(Colors.black, 0),
    distance = 10,
  } = shadow
  const [x, y] = shadow.offset ?? [0, 0]
  // The shadow grows by half the distance and is blurred by the other half. So it has its full colour at the edge, and
  // none at the distance. For a single edge it shrinks instead, and moves out on that side.
  const half = distance / 2
  const grown = shadow.side ? -half : half
  const pushed = { top: -distance, bottom: distance, none: 0 }[shadow.side ?? 'none']
  const faded = `${x}px ${y + pushed}px ${half}px ${grown}px ${startColor}`
  return `${faded}, ${x}px ${y + pushed}px 0px ${grown + half}px ${endColor}`
}
