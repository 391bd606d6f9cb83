/*
 * Draws the logo as vectors: the two-coloured mark on the left, then the letters as one stroked
 * path, so no font is needed.
 */
import { G, Path, Svg } from 'react-native-svg'

const ORANGE = '#ff970a'
const DEEP_GREEN = '#244c44'

/** A drop. A pulse is the surface of the liquid in it. On a grid of 48 points. */
const VelzinMark = () => (
  <>
    <Path
      d="M21.6 3a3.3 3.3 0 0 1 4.8 0C32.8 9.7 41.5 18 41.5 28h-3.8c-1 0-1.9-.6-2.3-1.6l-2-4.9c-1-2.5-4.5-2.4-5.4.1l-4.2 11.1c-.3.7-1.2.7-1.5 0l-1.5-3.1a2.9 2.9 0 0 0-2.6-1.6H6.5c0-10 8.7-18.3 15.1-25Z"
      fill={ORANGE}
    />
    <Path
      d="M6.8 31h10.7c.3 0 .6.2.8.5l1.8 3.8c1.3 2.8 5.3 2.7 6.4-.2l3.7-9.9c.2-.5.8-.5 1 0l1.4 3.4a3.9 3.9 0 0 0 3.6 2.4h5a17.5 17.5 0 0 1-34.4 0Z"
      fill={DEEP_GREEN}
    />
  </>
)

/**
 * If only one side is given, the other keeps its default. The drawing isn't stretched: it is
 * fitted whole into the box and centred.
 */
type VelzinLogoProps = { width?: number; height?: number }

/**
 * The mark's grid becomes 48 × 0.44 = 21.12 points high, slightly more than the view box, but the
 * drop leaves a margin in its grid and stays inside.
 */
export const VelzinLogo = ({ width = 180, height = 20 }: VelzinLogoProps) => (
  <Svg width={width} height={height} viewBox="0 0 180 20" fill="none">
    <G transform="translate(12.5 -0.4) scale(0.44)">
      <VelzinMark />
    </G>
    <Path
      d="m43 2.7 8.5 14.6L60 2.7m22 0H70.5v14.6H82M70.5 10h9.4m12.6-7.3v14.6h11m10.5-14.6h14l-14 14.6h14m10.5-14.6v14.6m10.5 0V2.7l14 14.6V2.7"
      stroke={DEEP_GREEN}
      strokeWidth={2.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
