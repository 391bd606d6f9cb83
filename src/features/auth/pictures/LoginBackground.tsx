import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg'

/** Morning light behind the welcome. It covers a screen of any shape. */
export const LoginBackground = () => (
  <Svg width="100%" height="100%" viewBox="0 0 360 740" preserveAspectRatio="xMidYMid slice">
    <Defs>
      <LinearGradient id="morning" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#ffeace" />
        <Stop offset="0.7" stopColor="#fffaf3" />
      </LinearGradient>
    </Defs>
    <Rect width={360} height={740} fill="url(#morning)" />
    <Circle cx={292} cy={36} r={150} fill="#ffffff" opacity={0.28} />
    <Circle cx={292} cy={36} r={96} fill="#ffffff" opacity={0.35} />
    <Path d="M-80 330c70-70 140-50 220-20s150 20 300-40v470H-80Z" fill="#ffffff" opacity={0.45} />
  </Svg>
)
