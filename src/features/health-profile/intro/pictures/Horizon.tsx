import { Circle, Defs, LinearGradient, Path, RadialGradient, Stop, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'

/** The edge of a planet before sunrise. It fills its box. A narrower box cuts it off at the sides. */
export const Horizon = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="0 0 390 380"
    preserveAspectRatio="xMidYMax slice"
    fill="none"
    role="presentation"
  >
    <Defs>
      <RadialGradient id="horizon-air" cx="230" cy="430" r="390" gradientUnits="userSpaceOnUse">
        <Stop offset="0.84" stopColor="#ff970a" stopOpacity="0.26" />
        <Stop offset="0.9" stopColor="#ff970a" stopOpacity="0.09" />
        <Stop offset="1" stopColor="#ff970a" stopOpacity="0" />
      </RadialGradient>
      <RadialGradient id="horizon-ground" cx="230" cy="430" r="330" gradientUnits="userSpaceOnUse">
        <Stop offset="0.5" stopColor={Colors.grey160} />
        <Stop offset="0.82" stopColor="#20190f" />
        <Stop offset="1" stopColor="#59390f" />
      </RadialGradient>
      <LinearGradient id="horizon-night" x1="0" y1="0" x2="390" y2="0" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor={Colors.grey160} />
        <Stop offset="0.62" stopColor={Colors.grey160} stopOpacity="0" />
        <Stop offset="1" stopColor={Colors.grey160} stopOpacity="0.6" />
      </LinearGradient>
      <LinearGradient id="horizon-rim" x1="0" y1="0" x2="390" y2="0" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" stopOpacity="0" />
        <Stop offset="0.62" stopColor="#ffe9cc" />
        <Stop offset="1" stopColor="#ff970a" stopOpacity="0.1" />
      </LinearGradient>
    </Defs>
    <Circle cx={230} cy={430} r={390} fill="url(#horizon-air)" />
    <Circle cx={230} cy={430} r={330} fill="url(#horizon-ground)" />
    <Path d="M0 0h390v380H0Z" fill="url(#horizon-night)" />
    <Circle cx={230} cy={430} r={330} stroke="url(#horizon-rim)" strokeOpacity={0.35} strokeWidth={1.25} />
  </Svg>
)
