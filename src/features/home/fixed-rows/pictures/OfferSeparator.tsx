import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg'

/** A line that fades at both ends, with a spark in its middle. */
export const OfferSeparator = () => (
  <Svg width="90%" height={16} viewBox="0 0 324 16" preserveAspectRatio="xMidYMid slice">
    <Defs>
      <LinearGradient id="offerLine" gradientUnits="userSpaceOnUse" x1={0} x2={324} y1={0} y2={0}>
        <Stop offset={0} stopColor="#85c4b7" stopOpacity={0} />
        <Stop offset={0.5} stopColor="#85c4b7" stopOpacity={0.8} />
        <Stop offset={1} stopColor="#85c4b7" stopOpacity={0} />
      </LinearGradient>
    </Defs>
    <Rect y={7.5} width={140} height={1} fill="url(#offerLine)" />
    <Rect x={184} y={7.5} width={140} height={1} fill="url(#offerLine)" />
    <Path d="M162 2q1 5 6 6-5 1-6 6-1-5-6-6 5-1 6-6Z" fill="#ffc16c" />
    <Circle cx={148} cy={8} r={1.5} fill="#85c4b7" />
    <Circle cx={176} cy={8} r={1.5} fill="#85c4b7" />
  </Svg>
)
