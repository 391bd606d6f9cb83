import { Circle, ClipPath, Defs, G, Path, Svg } from 'react-native-svg'

/** One of the people who collect samples, in the company's cap. */
export const TervoIcon = () => (
  <Svg width={36} height={36} viewBox="0 0 36 36" fill="none" strokeLinecap="round" strokeLinejoin="round">
    <Defs>
      <ClipPath id="disc">
        <Circle cx={18} cy={18} r={18} />
      </ClipPath>
    </Defs>
    <G clipPath="url(#disc)">
      <Circle cx={18} cy={18} r={18} fill="#ffe5c2" />
      <Path d="M4 38c0-7 6-10 14-10s14 3 14 10Z" fill="#01b37a" />
      <Path d="M18 23v5" stroke="#a86a42" strokeWidth={6} />
      <Path d="m13.5 28 4.5 5 4.5-5" stroke="#ccf0e4" strokeWidth={2} />
      <Circle cx={18} cy={17.5} r={8} fill="#c98a5e" />
      <Path d="M9 14.5C9 9 12.5 6 18 6s9 3 9 8.5Z" fill="#01b37a" />
      <Path d="M9 14.5h16.5q3 0 4.5-1.5" stroke="#087351" strokeWidth={2} />
      <Path d="M15 18v.5m6-.5v.5" stroke="#19302c" strokeWidth={1.6} />
      <Path d="M15 21.5q3 2.2 6 0" stroke="#7d4526" strokeWidth={1.2} />
    </G>
  </Svg>
)
