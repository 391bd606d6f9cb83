/*
 * Draws the four pictures of the tutorial as SVG, all on the same pale disc. `Disc` sets the view
 * box and the shared stroke, and each picture supplies just its own shapes as children. Shapes
 * that set no stroke inherit the dark one, and those that set no fill stay open lines. Later
 * shapes cover earlier ones, so their order matters.
 */
import type { ReactNode } from 'react'
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

const INK = '#244c44'

const Disc = ({ children }: { children: ReactNode }) => (
  <Svg width={86} height={86} viewBox="0 0 86 86" fill="none" role="presentation">
    <Circle cx={43} cy={43} r={38} fill="#e5f7f1" />
    <G stroke={INK} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
      {children}
    </G>
  </Svg>
)

/** A report whose values become a trend. */
export const ReportPicture = () => (
  <Disc>
    <G transform="rotate(-6 38 42)">
      <Path d="M21 21a4 4 0 0 1 4-4h19l10 10v34a4 4 0 0 1-4 4H25a4 4 0 0 1-4-4Z" fill="#ffffff" />
      <Path d="M44 17v7a3 3 0 0 0 3 3h7Z" fill="#ffc16c" />
      <Path d="M28 30h10M28 37h18" stroke="#9cccbf" />
      <Path d="M27 50h6l3-7 5 12 3-5h5" stroke="#01b37a" />
    </G>
    <Circle cx={59} cy={56} r={11} fill="#ff970a" />
    <Path d="M59 61V51m-4 4 4-4 4 4" stroke="#ffffff" strokeWidth={2.5} />
  </Disc>
)

/**
 * The capsule is drawn level and then turned about its own centre (59, 56). Its radius of 6 is
 * half its height of 12, which rounds the ends, and the coloured half starts at the middle, x =
 * 59.
 */
export const PrescriptionPicture = () => (
  <Disc>
    <G transform="rotate(5 42 42)">
      <Rect x={22} y={17} width={36} height={49} rx={4} fill="#ffffff" />
      <Path d="M22 25v-4a4 4 0 0 1 4-4h28a4 4 0 0 1 4 4v4Z" fill="#33c295" />
      <Path d="M29 47V33h5a4 4 0 0 1 0 8h-5m5 0 8 9m0-6-6 6" />
      <Path d="M29 57h16" stroke="#9cccbf" />
    </G>
    <G transform="rotate(-38 59 56)">
      <Rect x={46} y={50} width={26} height={12} rx={6} fill="#ffffff" />
      <Path d="M59 50h7a6 6 0 0 1 0 12h-7Z" fill="#ff733e" />
    </G>
  </Disc>
)

/** A glucose meter and a drop of blood. */
export const SelfTestPicture = () => (
  <Disc>
    <Path d="M36 62v9h8v-9" fill="#ffffff" />
    <Rect x={24} y={17} width={32} height={46} rx={9} fill="#489988" />
    <Rect x={29} y={23} width={22} height={17} rx={3} fill="#ffffff" />
    <Path d="M33 31.5h3l2-4 3 7 2-3h4" stroke="#01b37a" />
    <Circle cx={40} cy={51} r={5} fill="#ffc16c" />
    <Path d="M61 43c3 5 7 8.5 7 13a7 7 0 0 1-14 0c0-4.5 4-8 7-13Z" fill="#ff733e" />
    <Path d="M58 56a3 3 0 0 0 3 3" stroke="#ffffff" />
  </Disc>
)

/**
 * The cover starts at x = 22 and the sheet at x = 27, which leaves a strip of 5 as the spine. The
 * four short strokes go back 7 and down 9.5 each time. The pencil is drawn upright, then turned by
 * 40 degrees.
 */
export const NotePicture = () => (
  <Disc>
    <Rect x={22} y={19} width={38} height={47} rx={5} fill="#ffac3b" />
    <Rect x={27} y={19} width={33} height={47} rx={4} fill="#ffffff" />
    <Path d="M19 28h7m-7 9.5h7m-7 9.5h7m-7 9.5h7" />
    <Path d="M34 30h18M34 38h18M34 46h9" stroke="#9cccbf" />
    <G transform="rotate(40 57 52)">
      <Path d="M53 32h8v26l-4 8-4-8Z" fill="#ffc16c" />
      <Path d="M53 38v-5a4 4 0 0 1 8 0v5Z" fill="#ff733e" />
      <Path d="M53 58h8" />
    </G>
  </Disc>
)
