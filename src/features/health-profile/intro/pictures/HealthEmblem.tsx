import { Circle, Defs, Ellipse, G, LinearGradient, Path, RadialGradient, Stop, Svg } from 'react-native-svg'

const HEART =
  'M86.5 190c-24-17-42-33-42-53 0-13.5 10-23 22.5-23 8 0 15 4 19.5 11 4.5-7 11.5-11 19.5-11 12.5 0 22.5 9.5 22.5 23 0 20-18 36-42 53Z'

/** A shining heart with three moons around it. The upper third is empty. */
export const HealthEmblem = () => (
  <Svg width={173} height={270} viewBox="0 0 173 270" fill="none" role="presentation">
    <Defs>
      <LinearGradient id="emblem-heart" x1="60" y1="112" x2="112" y2="190" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" />
        <Stop offset="0.45" stopColor="#ff970a" />
        <Stop offset="1" stopColor="#d9480f" />
      </LinearGradient>
      <LinearGradient id="emblem-orbit" x1="0" y1="98" x2="0" y2="200" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" stopOpacity="0.1" />
        <Stop offset="1" stopColor="#ffd59d" stopOpacity="0.8" />
      </LinearGradient>
      <RadialGradient id="emblem-glow" cx="86.5" cy="166" r="78" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ff970a" stopOpacity="0.42" />
        <Stop offset="0.5" stopColor="#ff970a" stopOpacity="0.16" />
        <Stop offset="1" stopColor="#ff970a" stopOpacity="0" />
      </RadialGradient>
    </Defs>
    <Circle cx={86.5} cy={166} r={78} fill="url(#emblem-glow)" />
    <G stroke="url(#emblem-orbit)" strokeWidth={1.25}>
      <Ellipse cx={86.5} cy={150} rx={80} ry={30} transform="rotate(-18 86.5 150)" />
      <Ellipse cx={86.5} cy={150} rx={80} ry={30} transform="rotate(18 86.5 150)" />
    </G>
    <Circle cx={160} cy={121} r={4} fill="#ffd59d" />
    <Circle cx={22} cy={149} r={3} fill="#ff970a" />
    <Circle cx={128} cy={188} r={2.5} fill="#ffffff" />
    <Path d={HEART} fill="url(#emblem-heart)" />
    <G stroke="#ffffff" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M51 134c1-8 7-13.5 15-13.5" strokeOpacity={0.7} />
      <Path d="M57 150h11l5-9 8 22 9-36 8 30 5-7h13" />
    </G>
  </Svg>
)
