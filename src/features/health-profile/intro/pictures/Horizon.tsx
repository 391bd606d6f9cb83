import { Circle, Defs, LinearGradient, Stop, Svg } from 'react-native-svg'

/** A large circle that rises at the lower edge like a sun. It fills its box, cut at the sides where that is narrower. */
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
      <LinearGradient id="horizon-fill" x1="0" y1="90" x2="0" y2="380" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ff970a" stopOpacity="0.22" />
        <Stop offset="0.35" stopColor="#ff970a" stopOpacity="0.07" />
        <Stop offset="1" stopColor="#ff970a" stopOpacity="0" />
      </LinearGradient>
      <LinearGradient id="horizon-rim" x1="0" y1="0" x2="390" y2="0" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" stopOpacity="0" />
        <Stop offset="0.62" stopColor="#ffd59d" stopOpacity="0.9" />
        <Stop offset="1" stopColor="#ff970a" stopOpacity="0.1" />
      </LinearGradient>
    </Defs>
    <Circle cx={230} cy={430} r={330} fill="url(#horizon-fill)" />
    <Circle cx={230} cy={430} r={250} fill="url(#horizon-fill)" />
    <Circle cx={230} cy={430} r={330} stroke="url(#horizon-rim)" strokeWidth={1.5} />
  </Svg>
)
