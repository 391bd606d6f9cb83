import { Circle, Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg'

/** Somebody of the family without a picture. */
export const MemberFace = () => (
  <Svg width={30} height={34} viewBox="0 0 30 34" role="presentation">
    <Defs>
      <LinearGradient id="member-face" x1="0" y1="0" x2="0" y2="34" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" />
        <Stop offset="1" stopColor="#ff970a" />
      </LinearGradient>
    </Defs>
    <Circle cx={15} cy={8.5} r={7.5} fill="url(#member-face)" />
    <Path d="M1 34c0-9.5 5.5-15 14-15s14 5.5 14 15Z" fill="url(#member-face)" />
  </Svg>
)
