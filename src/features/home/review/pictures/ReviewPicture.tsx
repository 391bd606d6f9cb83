/*
 * Draws a fixed scene in a box of 280 by 116 that scales to its parent. Later shapes cover earlier
 * ones, so the order of the elements matters: the bubble has to come before its stars, and the
 * head before the hair and the face.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'
import { Face } from '@/features/auth/pictures/parts'

/**
 * Drawn around the origin, so that a translate puts its middle where it should be. The third of
 * the five stars sits at 186, 55, the centre of a bubble that spans 128 to 244 and 32 to 78.
 */
const STAR = 'm0-8 2.4 5 5.5.8-4 3.9 1 5.4L0 4.5l-4.9 2.6 1-5.4-4-3.9 5.5-.8Z'

/** The person who collected the sample waves, and wonders how the visit was. */
export const ReviewPicture = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="0 0 280 116"
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Path d="M20 112C6 44 52 8 146 8s134 24 116 104Z" fill="#d5f0e7" />

    <Path d="M66 86C54 82 48 72 46 60" stroke="#01b37a" strokeWidth={13} />
    <Path d="m46 58-2-8" stroke="#b9744a" strokeWidth={12} />
    <Path d="M31 44l-4-4m13-4-1-6" stroke="#ff970a" strokeWidth={2.5} />
    <Path d="M60 112V96c0-13 10-21 27-21s27 8 27 21v16Z" fill="#01b37a" />
    <Path d="M87 64v14" stroke="#a5633b" strokeWidth={12} />
    <Path d="M101 92v8m-4-4h8" stroke="#ffffff" strokeWidth={2.5} />
    <Circle cx={87} cy={49} r={19} fill="#b9744a" />
    <Path d="M68 49c-3-16 6-24 19-24s22 8 19 24c-2-6-4-9-7-11-8 3-17 3-25 1-3 2-5 6-6 10Z" fill="#19302c" />
    <Face x={87} y={49} />

    <Path
      d="M140 32h92a12 12 0 0 1 12 12v22a12 12 0 0 1-12 12h-88l-20 9 4-15V44a12 12 0 0 1 12-12Z"
      fill="#ffffff"
    />
    <G fill="#ffac3b" stroke="#ffac3b" strokeWidth={1.5}>
      {[146, 166, 186, 206, 226].map(x => (
        <Path key={x} d={STAR} transform={`translate(${x} 55)`} />
      ))}
    </G>
    <Rect x={10} y={110} width={260} height={5} rx={2.5} fill="#99e1ca" />
  </Svg>
)
