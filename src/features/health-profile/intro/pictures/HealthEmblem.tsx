import { Circle, Defs, Ellipse, G, LinearGradient, Path, Stop, Svg } from 'react-native-svg'

const HEART =
  'M86.5 190c-24-17-42-33-42-53 0-13.5 10-23 22.5-23 8 0 15 4 19.5 11 4.5-7 11.5-11 19.5-11 12.5 0 22.5 9.5 22.5 23 0 20-18 36-42 53Z'

/** A heart that beats, on its round among drops, leaves and cells. Towards the top it fades into the dark. */
export const HealthEmblem = () => (
  <Svg width={173} height={270} viewBox="0 0 173 270" fill="none" role="presentation">
    <Defs>
      <LinearGradient id="emblem-heart" x1="60" y1="112" x2="112" y2="190" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" />
        <Stop offset="0.45" stopColor="#ff970a" />
        <Stop offset="1" stopColor="#d9480f" />
      </LinearGradient>
      <LinearGradient id="emblem-orbit" x1="0" y1="98" x2="0" y2="200" gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#ffd59d" stopOpacity="0" />
        <Stop offset="1" stopColor="#ffd59d" stopOpacity="0.7" />
      </LinearGradient>
    </Defs>
    <Circle cx={86.5} cy={150} r={58} fill="#ff970a" opacity={0.05} />
    <Circle cx={86.5} cy={150} r={47} fill="#ff970a" opacity={0.07} />
    <G stroke="url(#emblem-orbit)" strokeWidth={1.25}>
      <Ellipse cx={86.5} cy={150} rx={80} ry={30} transform="rotate(-18 86.5 150)" />
      <Ellipse cx={86.5} cy={150} rx={80} ry={30} transform="rotate(18 86.5 150)" />
    </G>
    <Path d={HEART} fill="url(#emblem-heart)" />
    <Path
      d="M48 150h18l5-9 8 22 9-36 8 30 5-7h24"
      stroke="#ffffff"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
