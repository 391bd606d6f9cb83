import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg'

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
    <Path d="M0 7.5h140v1H0Zm184 0h140v1H184Z" fill="url(#offerLine)" />
    <Path d="M162 2q1 5 6 6-5 1-6 6-1-5-6-6 5-1 6-6Z" fill="#ffc16c" />
    <Path d="M148 6.5a1.5 1.5 0 1 0 .01 0Zm28 0a1.5 1.5 0 1 0 .01 0Z" fill="#85c4b7" />
  </Svg>
)
