import { Circle, Path, Svg } from 'react-native-svg'

/** A shield on a line that parts two promises. */
export const PromiseDivider = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 1.4} viewBox="0 0 50 70" fill="none" role="presentation">
    <Path d="M25 2v13m0 40v13" stroke="#cde5df" strokeWidth={1.5} strokeLinecap="round" />
    <Circle cx={25} cy={35} r={17} fill="#e5f7f1" />
    <Path
      d="m25 24 9 3.25v7c0 5.75-3.75 9.75-9 12-5.25-2.25-9-6.25-9-12v-7Z"
      fill="#01b37a"
      stroke="#244c44"
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
    <Path
      d="m21 35 3 3 5.25-6"
      stroke="#ffffff"
      strokeWidth={2.25}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
