/*
 * Draws a tall phone with a report on it and three people around it. The phone has to come first,
 * because the father's hand and the girl reach in front of its screen. Each person is painted from
 * back to front: what lies behind the body, the body, the head, then the nearer arm. Two of them
 * share the common face, sized to their heads, while the father has his own features.
 */
import { Circle, G, Path, Rect } from 'react-native-svg'
import { Face, Stage } from '@/features/auth/pictures/parts'

/** The whole family's reports are on the phone. */
export const FamilyPicture = () => (
  <Stage tint="fresh">
    <Report />
    <Grandmother />
    <Girl />
    <Father />
  </Stage>
)

/**
 * The green arc runs clockwise from the top of the ring to 138.2,96.3, about 288 of 360 degrees,
 * so the ring looks four fifths full. The bars work the same way: pale tracks 34 long come first,
 * and coloured lines of 22, 14 and 26 from the same start at x 164 lie on top.
 */
const Report = () => (
  <>
    <Rect x={106} y={34} width={112} height={240} rx={18} fill="#244c44" />
    <Rect x={112} y={40} width={100} height={228} rx={13} fill="#ffffff" />
    <Path d="M112 53a13 13 0 0 1 13-13h74a13 13 0 0 1 13 13v11H112Z" fill="#ff970a" />
    <Path d="M152 47h20" stroke="#244c44" strokeWidth={5} />
    <G strokeWidth={9}>
      <Circle cx={162} cy={104} r={25} stroke="#e5f7f1" />
      <Path d="M162 79a25 25 0 1 1-23.8 17.3" stroke="#01b37a" />
    </G>
    <Path d="m152 104 7 7 13-14" stroke="#01b37a" strokeWidth={5} />
    <G strokeWidth={6}>
      <Path d="M126 150h24m-24 22h18m-18 22h26" stroke="#d8d8d8" />
      <Path d="M164 150h34m-34 22h34m-34 22h34" stroke="#e5f7f1" />
      <Path d="M164 150h22m-22 44h26" stroke="#33c295" />
      <Path d="M164 172h14" stroke="#ffac3b" />
    </G>
    <Rect x={124} y={210} width={76} height={18} rx={9} fill="#fff4e6" />
    <Path d="M140 219h44" stroke="#ffac3b" strokeWidth={4} />
  </>
)

/**
 * The bun is painted before the head, so only its outer part shows. The near arm ends at 72,222,
 * where the hand takes over. The face is scaled to 0.95 for a head of radius 17, against 1 for the
 * visitor's 18 on the doorstep.
 */
const Grandmother = () => (
  <>
    <Path d="M62 262v12m14-12v12" stroke="#a5633b" strokeWidth={9} />
    <Circle cx={56} cy={138} r={9} fill="#d8d8d8" />
    <Path d="M68 162v12" stroke="#a5633b" strokeWidth={12} />
    <Path d="M44 188c2-11 12-16 24-16s22 5 24 16l8 74c0 3-2 5-5 5H42c-3 0-5-2-5-5Z" fill="#398070" />
    <Path d="M54 174c6 22 22 40 43 50l-3-30-26-22Z" fill="#ffac3b" />
    <Path d="M42.5 231c18 11 37 13 54 7M40 254c20 6 40 7 57.5 3" stroke="#ffac3b" strokeWidth={3} />
    <Circle cx={68} cy={150} r={17} fill="#b9744a" />
    <Path d="M50 150c-3-14 6-22 18-22s21 8 18 22c-4-3-6-8-7-12-8 3-16 3-22 0-1 5-3 9-7 12Z" fill="#d8d8d8" />
    <Circle cx={68} cy={143} r={1.8} fill="#cb0000" />
    <Face x={68} y={150} scale={0.95} lips="#7d4526" />
    <Path d="m48 190 2 24 22 8" stroke="#2f6358" strokeWidth={14} />
    <Path d="M72 221.5h6" stroke="#b9744a" strokeWidth={10} />
  </>
)

/**
 * The first path holds both legs and, after its last move, the arm raised from 130,230 to 146,214.
 * The bunches of hair are dots at x 102 and 136, equally far from the head's middle at 119. An
 * outline in the dress's own colour rounds its corners.
 */
const Girl = () => (
  <>
    <Path d="M112 256v13m14-13v13m4-39 16-16" stroke="#a86a42" strokeWidth={9} />
    <Path d="M109 273h7m10 0h7" stroke="#ff970a" strokeWidth={7} />
    <Path d="M102 207h.01m33.99 0h.01" stroke="#19302c" strokeWidth={14} />
    <Path d="M119 218v8" stroke="#8d5534" strokeWidth={9} />
    <Path d="M109 227h20l8 29h-36Z" fill="#ff733e" stroke="#ff733e" strokeWidth={4} />
    <Path d="m108 231-8 13" stroke="#a86a42" strokeWidth={9} />
    <Circle cx={119} cy={207} r={14.5} fill="#a86a42" />
    <Path d="M104 207c-2-12 5-18 15-18s17 6 15 18c-4-2-6-6-7-9-6 2-10 2-16 0-1 3-3 7-7 9Z" fill="#19302c" />
    <Face x={119} y={207.5} scale={0.82} />
  </>
)

/**
 * The pointing arm goes before the shirt, which covers its shoulder, and the hanging arm goes
 * after it. The beard must come before the smile, a white line that would otherwise vanish beneath
 * it.
 */
const Father = () => (
  <>
    <Path d="M236 208h32l4 56h-17l-3-40-4 40h-15Z" fill="#3c3c3c" />
    <Path d="M229 272c0-7 3-9 9-9h12v9Zm48 0c0-7-3-9-9-9h-12v9Z" fill="#ffffff" />
    <Path d="M229 272h21v3h-21Zm27 0h21v3h-21Z" fill="#ff970a" />
    <Path d="m234 160-20 16-14-12" stroke="#ff970a" strokeWidth={15} />
    <Path d="m200 164-6-6" stroke="#8d5534" strokeWidth={10} />
    <Path
      d="M230 160c2-10 11-15 22-15s20 5 22 15c2 16 2 34 2 52 0 3-2 4-4 4h-40c-2 0-4-1-4-4 0-18 0-36 2-52Z"
      fill="#ffac3b"
    />
    <Path d="M252 150v62" stroke="#ff970a" strokeWidth={2.5} />
    <Path d="M252 132v14" stroke="#6f3f24" strokeWidth={12} />
    <Path d="M235 122h34" stroke="#8d5534" strokeWidth={8} />
    <Circle cx={252} cy={120} r={17} fill="#8d5534" />
    <Path d="M235 122c1 12 8 17 17 17s16-5 17-17c-3 3-5 5-9 4-5-2-11-2-16 0-4 1-6-1-9-4Z" fill="#19302c" />
    <Path
      d="M234 118c-4-16 8-22 20-21 10 0 18 6 16 21-4-2-5-5-6-9-8 1-14 0-20-3-1 6-5 10-10 12Z"
      fill="#19302c"
    />
    <Path d="M246 118v1m13-1v1" stroke="#19302c" strokeWidth={2.8} />
    <Path d="M248 129.5q4.5 3 9 0" stroke="#ffffff" strokeWidth={2} />
    <Path d="m271 162 5 28-4 20" stroke="#ff970a" strokeWidth={14} />
    <Path d="M272 215v2" stroke="#8d5534" strokeWidth={10} />
  </>
)
