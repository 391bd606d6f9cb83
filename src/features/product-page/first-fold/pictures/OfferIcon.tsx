import { Circle, Path, Rect, Svg } from 'react-native-svg'

/** A ticket with a per cent sign. */
export const OfferIcon = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 32 32" fill="none">
    <Rect width={32} height={32} rx={9} fill="#fff4e6" />
    <Path
      d="M7 8.5h18a2.5 2.5 0 0 1 2.5 2.5v2.5a2.5 2.5 0 0 0 0 5V21a2.5 2.5 0 0 1-2.5 2.5H7A2.5 2.5 0 0 1 4.5 21v-2.5a2.5 2.5 0 0 0 0-5V11A2.5 2.5 0 0 1 7 8.5Z"
      fill="#ff970a"
    />
    <Path d="m12.8 19.2 6.4-6.4" stroke="#ffffff" strokeWidth={1.6} strokeLinecap="round" />
    <Circle cx={13.2} cy={13.2} r={1.4} fill="#ffffff" />
    <Circle cx={18.8} cy={18.8} r={1.4} fill="#ffffff" />
  </Svg>
)
