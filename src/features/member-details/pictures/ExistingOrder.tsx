import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

/** A calendar with a booked day, and a pencil. */
export const ExistingOrder = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 96 96" fill="none">
    <Circle cx={48} cy={48} r={46} fill="#e5f4f0" />
    <G stroke="#244c44" strokeWidth={2.25} strokeLinecap="round" strokeLinejoin="round">
      <Rect x={21} y={25} width={48} height={46} rx={7} fill="#ffffff" />
      <Path d="M21 38v-6a7 7 0 0 1 7-7h34a7 7 0 0 1 7 7v6Z" fill="#85c4b7" />
      <Path d="M33 20v10m24-10v10" />
      <Circle cx={43} cy={54.5} r={10} fill="#01b37a" stroke="none" />
      <Path d="m38.5 54.8 3.2 3.2 5.8-6.5" stroke="#ffffff" />
      <Path d="m74 47 7 7-16.5 16.5-7-7Z" fill="#ffac3b" />
      <Path d="m57.5 63.5-2.5 9.5 9.5-2.5Z" fill="#fff4e6" />
      <Path d="m70 51 7 7" />
    </G>
  </Svg>
)
