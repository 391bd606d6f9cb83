import { Circle, Path, Rect, Svg } from 'react-native-svg'

/** A sheet with a turned-down corner, a drop and lines of results. */
export const FilePicture = () => (
  <Svg width={135} height={180} viewBox="0 0 135 180" fill="none" role="presentation">
    <Rect x={14} y={18} width={113} height={156} rx={14} fill="#d6e3df" />
    <Path
      d="M22 6h66l33 33v117a14 14 0 0 1-14 14H22a14 14 0 0 1-14-14V20A14 14 0 0 1 22 6Z"
      fill="#ffffff"
      stroke="#244c44"
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Path
      d="M88 6v22a11 11 0 0 0 11 11h22Z"
      fill="#e5f7f1"
      stroke="#244c44"
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Circle cx={42} cy={50} r={18} fill="#fff0dd" />
    <Path d="M42 39c5 6 8 10 8 14a8 8 0 0 1-16 0c0-4 3-8 8-14Z" fill="#ff970a" />
    <Path d="M39 54a4 4 0 0 0 3 3.5" stroke="#ffffff" strokeWidth={2} strokeLinecap="round" />
    <Path
      d="M26 86h46M26 104h34M26 122h42M26 140h28"
      stroke="#c8d2cf"
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Path d="M88 86h16M88 122h16" stroke="#01b37a" strokeWidth={5} strokeLinecap="round" />
    <Path d="M88 104h16M88 140h16" stroke="#7fd9bc" strokeWidth={5} strokeLinecap="round" />
  </Svg>
)
